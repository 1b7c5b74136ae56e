/*
 * Renders the token and font style sheets anew and compares them with the stored files, so a
 * changed source fails until they are updated.
 */
import { expect, it } from 'vitest'
import { renderFontFaces } from './font-faces'
import { renderTokenStyles } from './token-styles'

it('keeps the style sheets in step with the token table and the installed fonts', async () => {
  await expect(renderTokenStyles()).toMatchFileSnapshot('tokens.css')
  const { common, rare } = renderFontFaces()
  await expect(common).toMatchFileSnapshot('fonts.css')
  await expect(rare).toMatchFileSnapshot('rare-fonts.css')
})
