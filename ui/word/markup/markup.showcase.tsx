/*
 * Draws sample texts with MarkupText at full width, in a narrow box and inside a closed ShowMore.
 * Each sample gets its link records from its own tokens through linksOf, so no list has to be kept
 * in step with the wording.
 */
import type { MarkupLinkRecord } from '@/shared/contracts/content/markup-block'
import { listMarkupLinkTokens } from './link-tokens'
import { MarkupText } from './MarkupText'
import { renderNavigableMarkupLink } from './render-markup-link'
import { ShowMore } from './ShowMore'

export const title = '教学文字'

const memory = `划分：vis + ible
针对第1个元素采用词根法：[[-vid-|-vis-]] 表示“看”
针对第2个元素采用后缀法：[[-able|-ible]] 表示“能……的”
联系单词的含义再综合考虑：能被看到的 → 看得见的`

const accumulation = `① [[-vid-]] 看：[[vision]] 视力、[[evidence]] 证据
② [[-able]] 能……的：[[durable]] 耐用的、[[capable]] 有能力的`

const familyItem = `[[respect]]
音标：/rɪˈspekt/
释义：v. 尊敬；尊重　n. 尊敬
巧记：
遇到敬佩的人，忍不住*一再*（re）回头看（spect），这就是 **尊敬**。`

/**
 * The picture stands between two lines of the same paragraph, so the whole paragraph becomes a div
 * and the arrow in its first line isn't grouped with what follows.
 */
const pictures = `一步步往上走，终于成了“一个首领” → 达到目标。
![山坡一层高过一层](/media/img/achieve.png)
山坡一层高过一层。`

/**
 * A hyphen in the target decides the type: -vid- becomes a root, vision a word. The target also
 * serves as the id.
 */
const linksOf = (text: string): readonly MarkupLinkRecord[] =>
  listMarkupLinkTokens(text).map(({ target }) => ({
    target_identifier: target,
    target_type: target.includes('-') ? 'root' : 'word',
    target_id: target,
  }))

const playback = { ariaLabel: '播放发音', play: () => {} }

function Text({ text }: { readonly text: string }) {
  return (
    <MarkupText
      text={text}
      markupLinks={linksOf(text)}
      renderMarkupLink={renderNavigableMarkupLink}
      phoneticPlayback={playback}
    />
  )
}

/**
 * The second drawing of accumulation passes a navigate option whose onSelect does nothing, to be
 * seen beside the one without it.
 */
export default function MarkupShowcase() {
  return (
    <div className="flex flex-col gap-6">
      <Text text={memory} />
      <Text text={accumulation} />
      <Text text={familyItem} />
      <Text text={pictures} />
      <MarkupText
        text={accumulation}
        markupLinks={linksOf(accumulation)}
        renderMarkupLink={(link) => renderNavigableMarkupLink(link, { onSelect: () => {} })}
      />
      <div className="w-56">
        <Text text={memory} />
      </div>
      <ShowMore maxHeight="sm">
        <Text text={memory} />
      </ShowMore>
    </div>
  )
}
