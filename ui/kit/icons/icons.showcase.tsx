/*
 * A showcase page of the icon set. One button fades several paired icons together between their
 * faces, and below it a grid draws every export of the icons module with its name.
 */
import { useState } from 'react'
import { IconWeightSwap } from './IconWeightSwap'
import * as icons from './icons'

export const title = '图标'

/**
 * Each of these comes from `pairedIcon`; a single-faced icon would show no change when pressed.
 */
const pairs = [icons.BookmarkIcon, icons.BookOpenIcon, icons.EyeIcon, icons.LightbulbIcon, icons.NoteIcon]

/**
 * A module namespace lists its exports sorted by name, so the grid does not follow the order in
 * the source.
 */
export default function IconsShowcase() {
  const [pressed, setPressed] = useState(false)
  return (
    <div className="flex flex-col gap-5">
      <button
        type="button"
        aria-pressed={pressed}
        onClick={() => setPressed(!pressed)}
        className="flex gap-3"
      >
        {pairs.map((icon) => (
          <IconWeightSwap key={icon.displayName} icon={icon} active={pressed} className="size-icon-lg" />
        ))}
      </button>
      <ul className="grid grid-cols-[repeat(auto-fill,minmax(11rem,1fr))] gap-x-4 gap-y-2 text-control-sm">
        {Object.entries(icons).map(([name, Icon]) => (
          <li key={name} className="flex items-center gap-2">
            <Icon className="size-icon-lg shrink-0" />
            {name.replace('Icon', '')}
          </li>
        ))}
      </ul>
    </div>
  )
}
