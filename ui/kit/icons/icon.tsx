import type { ComponentType, SVGProps } from 'react'

type SvgAttributes = Omit<
  SVGProps<SVGSVGElement>,
  'color' | 'fill' | 'width' | 'height' | 'viewBox' | 'children'
>

export interface IconProps extends SvgAttributes {
  /** Width and height; as large as the text around by default. Classes that set a size win over it. */
  readonly size?: number | string
  /** What the icon says to assistive technology; without it or a label the icon is decoration. */
  readonly title?: string
}

export interface PairedIconProps extends IconProps {
  readonly filled?: boolean
}

export type Glyph = ComponentType<SvgAttributes & { size?: number | string }>

/** An icon takes the colour of the text around it. */
export function icon(name: string, Glyph: Glyph) {
  const Icon = (props: IconProps) => <Glyph {...drawnProps(props)} />
  Icon.displayName = name
  return Icon
}

/** An icon with an outline and a filled face. */
export function pairedIcon(name: string, Outline: Glyph, Filled: Glyph) {
  const Icon = ({ filled = false, ...props }: PairedIconProps) => {
    const Face = filled ? Filled : Outline
    return <Face {...drawnProps(props)} />
  }
  Icon.displayName = name
  return Icon
}

function drawnProps({ size = '1em', title, ...props }: IconProps) {
  const label = props['aria-label'] ?? title
  const isNamed = label !== undefined || props['aria-labelledby'] !== undefined
  return {
    size,
    role: isNamed ? 'img' : undefined,
    'aria-hidden': isNamed ? undefined : true,
    ...props,
    'aria-label': label,
  }
}
