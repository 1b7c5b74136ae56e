/** Shows where the arrow keys are, a little wider than the text so that nothing moves. */
export const detailUnitClass =
  '-mx-2 scroll-my-4 rounded-md px-2 outline-none transition-shadow motion-fade focus-visible:ring-3 focus-visible:ring-(--focus-ring)'

/** A whole text keeps its ring a little away from its lines. */
export const detailTextClass = `${detailUnitClass} -my-1 py-1`
