import './conceal.css'

/** On what gives a word away, in rows and tiles that conceal it. */
export const concealableClass = 'concealable'

/** On a row or tile: blurs what is concealable in it until it is hovered or holds the focus. */
export const concealProps = (conceal: boolean, isStatic = false) => ({
  'data-conceal-definition': conceal ? '' : undefined,
  'data-conceal-static': conceal && isStatic ? '' : undefined,
})
