/** The entry of the page in front lies on a card of its own; the others light up under the pointer. */
export const sidebarPlateProps = {
  plateClassName: 'bg-sidebar-accent',
  selectedSelector: '[data-sidebar="menu-button"][data-active="true"]',
  selectedPlateClassName: 'border border-edge-surface bg-card',
} as const
