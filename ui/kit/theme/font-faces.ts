import inter from '@fontsource-variable/inter/wght.css?raw'
import interItalic from '@fontsource-variable/inter/wght-italic.css?raw'
import jetbrainsMono from '@fontsource-variable/jetbrains-mono/wght.css?raw'
import notoSansSc from '@fontsource-variable/noto-sans-sc/wght.css?raw'

/** Fonts come from the disk within a few frames: hiding text that long is calmer than swapping its shape. */
function readFaces(css: string, fontPackage: string, family: string): string[] {
  return (css.match(/@font-face \{[^}]*\}/g) ?? []).map((face) =>
    face
      .replace(/font-family: '[^']*'/, `font-family: "${family}"`)
      .replace('font-display: swap', 'font-display: block')
      .replace('url(./files/', `url(@fontsource-variable/${fontPackage}/files/`),
  )
}

/** Circled and bracketed numbers always come from the CJK face, whatever the faces after it hold. */
function enclosedNumbers(face: string): string | undefined {
  const ranges = /unicode-range: ([^;]*);/.exec(face)?.[1]?.split(',') ?? []
  const enclosed = ranges.filter((range) => /^U\+24[6-9a-f]/i.test(range))
  if (enclosed.length === 0) return undefined
  return face
    .replace(/font-family: "[^"]*"/, 'font-family: "EnclosedAlphanumerics"')
    .replace(/unicode-range: [^;]*;/, `unicode-range: ${enclosed.join(',')};`)
}

/** The last twenty files hold what most Chinese text is written with, the 90th its signs; 岚帆 itself says nothing else. */
const isRare = (face: string): boolean => /-sc-\d+-/.test(face) && !/-sc-(?:90|1\d\d)-/.test(face)

const sheetOf = (faces: readonly string[]): string =>
  `/* Made from the installed fonts; \`npx vitest run ui/kit/theme --update\` writes it anew. */
/* biome-ignore-all format: lines as the fonts have them */
${faces.join('\n')}
`

/**
 * The style sheets `fonts.css` and `rare-fonts.css`: the installed font files under the family names of the font tokens.
 * The browser takes its time over every face that it is told of, so the first screen is told of no rare ones.
 */
export function renderFontFaces(): { readonly common: string; readonly rare: string } {
  const cjk = readFaces(notoSansSc, 'noto-sans-sc', 'Alibaba PuHuiTi 3.0')
  return {
    common: sheetOf([
      ...cjk.map(enclosedNumbers).filter((face) => face !== undefined),
      ...readFaces(inter, 'inter', 'Inter'),
      ...readFaces(interItalic, 'inter', 'Inter'),
      ...cjk.filter((face) => !isRare(face)),
      ...readFaces(jetbrainsMono, 'jetbrains-mono', 'JetBrains Mono'),
    ]),
    rare: sheetOf(cjk.filter(isRare)),
  }
}
