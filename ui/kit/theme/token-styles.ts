import {
  type DesignTheme,
  type DesignTokenName,
  designTokenNames,
  designTokenTable,
} from '@/shared/contracts/tokens/table'

const { light, dark } = designTokenTable

const declare = (names: readonly DesignTokenName[], theme: DesignTheme) =>
  names.map((name) => `    ${name}: ${designTokenTable[theme][name].raw};`).join('\n')

/**
 * A reference is worked out on the element that declares it. `dark` also stands on inner wrappers, so it declares
 * anew every token that ends up different, even one whose text is the same in both themes.
 */
const themedNames = designTokenNames.filter((name) => light[name].resolved !== dark[name].resolved)

function themeKey(name: DesignTokenName): string | undefined {
  const token = light[name]
  if (token.kind === 'color') {
    const color = token.colorSyntax === 'hsl-channels' ? `hsl(var(${name}))` : `var(${name})`
    return `--color-${name.slice(2)}: ${color}`
  }
  if (/^--(spacing|text|radius)-/.test(name)) return `${name}: var(${name})`
  return undefined
}

/** The table as the style sheet `tokens.css`: custom properties, and the utility classes that refer to them. */
export function renderTokenStyles(): string {
  return `/* Made from the design-token table; \`npx vitest run ui/kit/theme --update\` writes it anew. */
/* biome-ignore-all format: lines as the table has them */
@layer theme {
  :root {
${declare(designTokenNames, 'light')}
  }
  .dark {
${declare(themedNames, 'dark')}
  }
}

@theme {
  /* Colours come from this table alone. */
  --color-*: initial;
}

@theme inline reference {
${designTokenNames
  .map(themeKey)
  .filter((line) => line !== undefined)
  .map((line) => `  ${line};`)
  .join('\n')}
}
`
}
