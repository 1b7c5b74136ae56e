/*
 * Splits the markup of one item into labels and texts and draws them in order, labels as nested
 * titles. For a 'meta-word' item with a sound it also mounts an audio player and hands each text a
 * playback object. A press in the text then reaches the player through a ref that both share.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useRef } from 'react'
import type { MarkupTextBlock } from '@/shared/contracts/content/markup-block'
import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'
import { PhoneticAudioPlayer, type PhoneticAudioPlayerHandle } from '@/ui/word/audio/PhoneticAudioPlayer'
import { useMarkupSource } from '@/ui/word/links/reading-contexts'
import { splitMarkupHead } from '@/ui/word/markup/link-tokens'
import { meaningText } from '@/ui/word/markup/meaning-text'
import { inOrder } from '@/ui/word/markup/typeset-paragraph'
import { RootFamilyText } from './RootFamilyText'
import { type LabelledPart, linkedWordOf, type OnRootWordClick, splitLabelledMarkup } from './root-family'
import { renewSound } from './root-family-queries'

export interface RootFamilyItemProps {
  readonly item: MarkupTextBlock
  readonly rootId: string
  /** `meta-word`: the word by which a base is learned, with its sound. */
  readonly variant: 'prose' | 'meta-word'
  readonly onWordClick?: OnRootWordClick | undefined
}

/** One text of a root's family, with a title over each of its parts that has one. */
export function RootFamilyItem({ item, rootId, variant, onWordClick }: RootFamilyItemProps) {
  const source = useMarkupSource('root', rootId, 'root_family_section')
  const playerRef = useRef<PhoneticAudioPlayerHandle>(null)
  // In prose the address is dropped even if the item has one, so neither the playback nor the
  // player exists there.
  const audioUrl = variant === 'meta-word' ? item.audio_url : null
  // The linked word names the sound. When that is empty, the meaning text of the markup's head
  // takes its place.
  const spelling = linkedWordOf(item) || meaningText(splitMarkupHead(item.raw_markup).head)
  const client = useQueryClient()
  // Depends on the same audioUrl as the player at the end, so the two are present or absent
  // together. The ref is read only on a press, when the player has been mounted. The callback
  // passed along lets the player ask for a renewed sound of this item.
  const playback = audioUrl
    ? {
        ariaLabel: `播放${spelling}的发音`,
        play: () => playerRef.current?.playAudio(audioUrl, () => renewSound(client, item)),
      }
    : undefined

  // Every text part gets the same playback, so one player serves the whole item.
  const drawPart = (part: LabelledPart) =>
    part.kind === 'label' ? (
      <SubsectionTitle as="h4" variant="nested">
        {part.label}
      </SubsectionTitle>
    ) : (
      <RootFamilyText
        text={part.text}
        item={item}
        rootId={rootId}
        onWordClick={onWordClick}
        phoneticPlayback={playback}
        className="text-reading text-content-foreground"
      />
    )
  return (
    <>
      <div className="flex flex-col gap-1">{inOrder(splitLabelledMarkup(item.raw_markup).map(drawPart))}</div>
      {audioUrl && <PhoneticAudioPlayer ref={playerRef} source={source} />}
    </>
  )
}
