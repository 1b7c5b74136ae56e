/*
 * Lays out the settings of the selected plan as a column of rows and keeps no state of its own.
 * Values are read from config, and changes go out as partial overrides through binding.patchPlan
 * under the selected plan's id; the spelling form is an exception, with a setter of its own. Plans
 * and pass methods are offered only when there is more than one, and the spelling form shows only
 * while words are passed by spelling.
 */
import { type ReactNode, useId } from 'react'
import type { PassMethod, PracticeWordOrder } from '@/shared/contracts/learning/enumerations'
import { Button } from '@/ui/kit/buttons/Button'
import { SegmentedControl } from '@/ui/kit/fields/SegmentedControl'
import { Switch } from '@/ui/kit/fields/Switch'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { InfoTip } from '@/ui/kit/tooltips/InfoTip'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import type { SessionPlanBinding } from '@/ui/session/plans/plan-binding'
import type { PlanOverride } from '@/ui/session/plans/plan-config'
import type { SessionPlanConfig } from '@/ui/session/plans/session-plans'
import { skipConfigOfChoice } from '@/ui/session/plans/skip-choice'
import {
  resumeAdjustNote,
  SKIP_JUDGED_NOTE,
  SKIP_KEEPS_WORDS_NOTE,
  SKIP_MARKED_NOTE,
  SKIP_SECTION_LABEL,
} from '@/ui/session/plans/skip-texts'
import type { SessionPreviewConfig, ShownSpellingForm } from '@/ui/session/plans/use-session-preview-config'
import { SessionFormRow } from './SessionFormRow'
import { SessionFormSelect } from './SessionFormSelect'
import { SkipAxesMenu } from './SkipAxesMenu'
import { hasSkipAxes, SKIP_AXES } from './skip-axes'
import { offeredWordOrders } from './started-config'

/**
 * The Record type makes a missing label a compile error when PracticeWordOrder gains a value.
 * Which orders are offered, and in what sequence, comes from offeredWordOrders.
 */
const WORD_ORDER_LABELS: Readonly<Record<PracticeWordOrder, string>> = {
  day_order: '默认顺序',
  random: '随机',
  frequency: '按词频',
}

const PASS_METHOD_LABELS: Readonly<Record<PassMethod, string>> = {
  judgment: '判断',
  spelling: '拼写',
  browse: '纯背',
}

/**
 * An array rather than a record, since it is handed to the select as it is and so fixes the order
 * of the choices.
 */
const SPELLING_FORMS: readonly { readonly value: ShownSpellingForm; readonly label: string }[] = [
  { value: 'trace', label: '描红' },
  { value: 'dictation', label: '听写' },
  { value: 'definition', label: '释义默写' },
]

const BROWSE_NOTE =
  '纯背不做判断：学习阶段翻过的词算已学、计入进度，显示为未判断，之后可以在判断列表里判，或交给智能复习安排'
const AUTO_ADD_LABEL = '自动加入生词本'
const AUTO_ADD_NOTE =
  '判为「不认识」的词会自动加入生词本。在这里改只对这套方案生效，默认与设置里的「自动加入生词本」相同。'

interface SessionPlanFieldsProps {
  readonly mode: SessionEntry
  readonly planScope: SessionEntry
  readonly binding: SessionPlanBinding
  /** The selected plan, as the session would start with it. */
  readonly config: SessionPlanConfig
  /**
   * A single method hides the row, though config.passMethod still decides whether the spelling
   * form is shown.
   */
  readonly passMethods: readonly PassMethod[]
  /**
   * Kept apart from the plan's overrides: setForm is called directly, and the select stays
   * disabled until ready is true.
   */
  readonly spelling: Pick<SessionPreviewConfig, 'form' | 'ready' | 'setForm'>
  readonly browseRecordsContact: boolean
  readonly renderPlanFields: ((planId: string) => ReactNode) | undefined
}

/** The ways to start a kind of session, and what can be adjusted of the chosen one. Every change is kept at once. */
export function SessionPlanFields({
  mode,
  planScope,
  binding,
  config,
  passMethods,
  spelling,
  browseRecordsContact,
  renderPlanFields,
}: SessionPlanFieldsProps) {
  const { selectedPlan } = binding
  // Bound to the plan selected in this render. A row passes just the field it changes: picking
  // random order sends { wordOrder: 'random' } and leaves the other fields out.
  const patch = (change: PlanOverride) => binding.patchPlan(selectedPlan.id, change)
  const autoAddId = useId()
  const { passMethod, wordOrder } = config
  return (
    <div className="flex flex-col">
      {binding.plans.length > 1 && <PlanChoice binding={binding} />}
      <SkipRow mode={mode} planScope={planScope} binding={binding} onPatch={patch} />
      {wordOrder !== null && (
        <SessionFormRow
          label="单词顺序"
          control={
            <SessionFormSelect
              ariaLabel="单词顺序"
              options={offeredWordOrders(planScope).map((value) => ({
                value,
                label: WORD_ORDER_LABELS[value],
              }))}
              value={wordOrder}
              onValueChange={(order) => patch({ wordOrder: order })}
            />
          }
        />
      )}
      {passMethods.length > 1 && (
        <SessionFormRow
          label="过词方式"
          control={
            <>
              {passMethod === 'browse' && browseRecordsContact && (
                <InfoTip label="了解纯背记录规则">{BROWSE_NOTE}</InfoTip>
              )}
              <SessionFormSelect
                ariaLabel="过词方式"
                options={passMethods.map((value) => ({ value, label: PASS_METHOD_LABELS[value] }))}
                value={passMethod}
                onValueChange={(method) => patch({ passMethod: method })}
              />
            </>
          }
        />
      )}
      {passMethod === 'spelling' && (
        <SessionFormRow
          label="拼写形态"
          control={
            <SessionFormSelect
              ariaLabel="拼写形态"
              options={SPELLING_FORMS}
              value={spelling.form}
              disabled={!spelling.ready}
              onValueChange={spelling.setForm}
            />
          }
        />
      )}
      {renderPlanFields?.(selectedPlan.id)}
      {planScope !== 'vocabulary' && (
        <SessionFormRow
          label={AUTO_ADD_LABEL}
          htmlFor={autoAddId}
          tooltip={AUTO_ADD_NOTE}
          control={
            <Switch
              id={autoAddId}
              aria-label={AUTO_ADD_LABEL}
              checked={config.autoAddVocabulary === true}
              disabled={!binding.autoAddVocabularyReady}
              onCheckedChange={(checked) => patch({ autoAddVocabulary: checked })}
            />
          }
        />
      )}
    </div>
  )
}

/**
 * The caller draws it only for two or more plans, so with a single plan the reset button is absent
 * too. With several, an unadjusted plan hides the button by visibility, which also takes it out of
 * the focus order and away from screen readers.
 */
function PlanChoice({ binding }: Pick<SessionPlanFieldsProps, 'binding'>) {
  const { plans, selectedPlan, isOverridden, selectPlan, resetPlan } = binding
  return (
    <>
      <SegmentedControl
        ariaLabel="学习方案"
        layout="equal"
        options={plans.map(({ id, label, intent }) => ({ value: id, label, tooltip: intent }))}
        value={selectedPlan.id}
        onValueChange={selectPlan}
      />
      {/* Its place is kept, so that the first adjustment moves nothing from under the pointer. */}
      <Button
        type="button"
        variant="ghost-muted"
        size="xs"
        onClick={() => resetPlan(selectedPlan.id)}
        className={mergeClassNames(
          '-me-control-inset-sm self-end',
          !isOverridden(selectedPlan.id) && 'invisible',
        )}
      >
        恢复默认
      </Button>
    </>
  )
}

interface SkipRowProps extends Pick<SessionPlanFieldsProps, 'mode' | 'planScope' | 'binding'> {
  readonly onPatch: (change: PlanOverride) => void
}

function SkipRow({ mode, planScope, binding, onPatch }: SkipRowProps) {
  // The axes follow mode, while the resume note below follows planScope, and the two props may
  // differ. A mode without axes gets no row at all.
  const axes = SKIP_AXES[mode]
  if (!hasSkipAxes(axes)) return null
  // Built in display order, a line of the tooltip for each text. Axes with only marks, and no
  // resume note for the scope, give two: SKIP_KEEPS_WORDS_NOTE and SKIP_MARKED_NOTE. Grades and
  // judged share one note, so having both adds it once.
  const notes = [
    SKIP_KEEPS_WORDS_NOTE,
    ...(axes.grades || axes.judged ? [SKIP_JUDGED_NOTE] : []),
    ...(axes.marks ? [SKIP_MARKED_NOTE] : []),
    ...[resumeAdjustNote(planScope)].filter((note) => note !== null),
  ]
  // The menu works on a choice, but the plan is patched with config fields: skipChoiceOf reads the
  // choice from the plan, and skipConfigOfChoice turns a new one back into an override.
  return (
    <SessionFormRow
      label={SKIP_SECTION_LABEL}
      tooltip={notes}
      control={
        <SkipAxesMenu
          choice={binding.skipChoiceOf(binding.selectedPlan)}
          axes={axes}
          onChange={(choice) => onPatch(skipConfigOfChoice(choice))}
        />
      }
    />
  )
}
