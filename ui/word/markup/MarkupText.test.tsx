/*
 * Compares the HTML that MarkupText produces with expected strings, after drawn has thinned it
 * out. Since drawn removes the outer wrapper and drops class names that don't start with typeset-,
 * other styling can change without touching the cases. They go through labels, operators, lines
 * and steps, then the playback button, the matching of links to their records, and the filter for
 * addresses.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, it } from 'vitest'
import { MarkupText, type MarkupTextProps } from './MarkupText'

const playback = { ariaLabel: '播放', play: () => {} }

/** The text as it is drawn, with links as `<i>` and only those classes that say how a part is set. */
function drawn(text: string, props?: Partial<MarkupTextProps>): string {
  const html = renderToStaticMarkup(
    <MarkupText
      text={text}
      renderMarkupLink={({ identifier, content }) => <i>{content ?? identifier}</i>}
      {...props}
    />,
  )
  return html
    .replace(/^<div class="typeset" data-markup-region="reading-body">|<\/div>$/g, '')
    .replace(/ class="([^"]*)"/g, (_all, names: string) => {
      // Names that stay are written bare, without the attribute around them: a span with
      // typeset-op and another class comes out with just typeset-op, and an element with no such
      // name loses the attribute.
      const set = names.split(' ').filter((name) => name.startsWith('typeset-'))
      return set.length > 0 ? ` ${set.join(' ')}` : ''
    })
}

const group = (operator: string, atom: string) =>
  `<span typeset-opg><span typeset-op>${operator}</span>${atom}</span>`

// An operator takes in only what directly follows it. In the row with the arrow before a link and
// a plus at the end, the arrow is grouped with the link, while the plus has nothing after it and
// stays text.
it.each([
  ['一句话。', '<p>一句话。</p>'],
  ['释义：', '<p>释义：</p>'],
  [
    '② 释义:[[act]]，做；[[b]][[c]]',
    '<p>② <span typeset-label>释义:</span><span><i>act</i>，</span>做；<i>b</i><i>c</i></p>',
  ],
  ['看 → act', `<p>看 ${group('→', ' act')}</p>`],
  ['看 → “看”；1＋2', `<p>看 ${group('→', ' “看')}”；1${group('＋', '2')}</p>`],
  ['看 → [[act]] +', `<p>看 ${group('→', ' <i>act</i>')} +</p>`],
  [
    '一\n二+\n三',
    '<p><span typeset-line>一</span>\n<span typeset-line>二+</span>\n<span typeset-line>三</span></p>',
  ],
  ['划分：ab', '<p typeset-step><span typeset-line typeset-step>划分：ab</span></p>'],
  [
    '一\n针对第 1 个元素采用词根法：二\n针对第1个元素采用甲，乙：三',
    '<p><span typeset-line>一</span>\n<span typeset-line typeset-step>针对第 1 个元素采用词根法：二</span>\n<span typeset-line>针对第1个元素采用甲，乙：三</span></p>',
  ],
])('sets %j', (text, html) => {
  expect(drawn(text)).toBe(html)
})

it('plays the pronunciation alone', () => {
  expect(drawn('① 音标： /ækt/', { phoneticPlayback: playback })).toBe(
    '<p>① <span typeset-label>音标：</span> <button type="button" aria-label="播放">/ækt/</button></p>',
  )
})

it.each(['(be) able', 'a)b', 'C#', 'Take 词', '100%', "o'clock", 'a[b'])(
  'ties the link "%s" to its record',
  (target) => {
    const record = { target_identifier: target, target_type: 'word', target_id: 'w1' }
    const renderMarkupLink: MarkupTextProps['renderMarkupLink'] = ({ identifier, link }) => (
      <i>{`${identifier}=${link?.target_id}`}</i>
    )
    const html = drawn(`见 [[${target}]]`, { markupLinks: [record], renderMarkupLink })
    // The expected part goes through the same renderer, so the apostrophe in o'clock is escaped
    // alike on both sides.
    expect(html).toContain(renderToStaticMarkup(<i>{`${target}=w1`}</i>))
  },
)

it('leaves out addresses that it does not know, and shows HTML as text', () => {
  const html = drawn('[a](javascript:x) [b](rel) [c](/d) ![e](data:x) [f](markup://%E0%A4%A) <b>g</b>')
  // The emptied addresses leave no attribute at all, so /d is the one address found.
  expect(Array.from(html.matchAll(/(?:href|src)="([^"]*)"/g), ([, address]) => address)).toEqual(['/d'])
  expect(html).toContain('<i>f</i> &lt;b&gt;g&lt;/b&gt;')
})
