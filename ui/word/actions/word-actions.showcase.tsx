/*
 * Shows the word action bar in three starting widths, and below it single bookmark buttons in
 * fixed states. Each bar keeps its two toggles in local state, so pressing them changes only what
 * is drawn. One NoteHost for the word "decide" surrounds everything.
 */
import { useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { TreeStructureIcon } from '@/ui/kit/icons/icons'
import { NoteHost } from '@/ui/word/notes/NoteHost'
import { AddToVocabularyButton } from './AddToVocabularyButton'
import { useTrailingLabeled } from './trailing-labeled'
import { WordActionBar } from './WordActionBar'

export const title = '单词操作'

/**
 * The hook chooses between the labelled button and the square one. The aria-label is set in both
 * cases, so the button keeps its name when the text goes.
 */
function DeepLearning() {
  const isLabelled = useTrailingLabeled()
  return (
    <Button variant="outline" size={isLabelled ? 'default' : 'icon'} aria-label="深入学习">
      <TreeStructureIcon />
      {isLabelled && '深入学习'}
    </Button>
  )
}

/**
 * CSS allows resizing only where overflow isn't visible, so resize-x needs overflow-hidden beside
 * it. Dragging the edge then shows the labels come and go.
 */
function PanelBar({ width }: { readonly width: string }) {
  const [added, setAdded] = useState(false)
  const [marked, setMarked] = useState(false)
  return (
    <div className={`workspace-panel resize-x overflow-hidden px-3 py-2 ${width}`}>
      <WordActionBar
        variant="side-panel"
        note
        bookmark={{ added, onToggle: () => setAdded(!added) }}
        mnemonic={{
          marked,
          unavailable: false,
          pending: false,
          onToggle: () => setMarked(!marked),
          onRetry() {},
        }}
        trailing={<DeepLearning />}
      />
    </div>
  )
}

export default function WordActionsShowcase() {
  // The single buttons are stills: pressing one changes nothing, and each state is set by its
  // props.
  const none = () => {}
  return (
    <NoteHost target={{ kind: 'word', wordId: 'decide', wordSpelling: 'decide' }}>
      <div className="flex flex-col gap-3">
        <PanelBar width="w-full" />
        <PanelBar width="w-72" />
        <PanelBar width="w-48" />
        <div className="flex items-center gap-2">
          <AddToVocabularyButton added={false} onToggle={none} size="sm" />
          <AddToVocabularyButton added onToggle={none} size="sm" />
          <AddToVocabularyButton added={false} pending onToggle={none} />
          <AddToVocabularyButton added disabled onToggle={none} size="icon-sm" />
        </div>
      </div>
    </NoteHost>
  )
}
