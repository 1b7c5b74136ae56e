/*
 * Explains the judgments before the learner has to use them, with the icon, label, meaning and key
 * of each. The rows follow LIST_JUDGMENT_KEYS, so order and keys come from that table, while tones
 * and meanings are looked up by the judgment. Nothing is chosen here, so the step has no fields to
 * save and the wizard can go on at once.
 */
import { Kbd } from '@/ui/kit/shortcuts/Kbd'
import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'
import { LIST_JUDGMENT_KEYS, listJudgmentChord } from '@/ui/session/list-judging/list-judgment-keys'
import { FIRST_JUDGMENT_COUNTS_NOTE, JUDGMENT_MEANINGS } from '@/ui/session/review-settings/review-texts'
import { SettingsGroupCard } from '@/ui/settings/rows/SettingsGroupCard'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'

export function WizardIntroStep() {
  return (
    <section aria-labelledby="how-to-judge" className="flex flex-col gap-3">
      <SubsectionTitle id="how-to-judge" as="h2">
        怎么判断
      </SubsectionTitle>
      <SettingsGroupCard>
        <ul className="divide-y">
          {LIST_JUDGMENT_KEYS.map(({ key, judgment }) => {
            // icon gets a capital letter because JSX takes a lowercase tag for an HTML element.
            const { icon: Icon, iconClass, label } = judgmentTones[judgment]
            return (
              <li key={key} className="flex items-center gap-3 py-3">
                <Icon className={`size-icon-lg shrink-0 ${iconClass}`} />
                <span className="w-16 shrink-0 font-medium text-body">{label}</span>
                <span className="min-w-0 flex-1 text-body text-muted-foreground">
                  {JUDGMENT_MEANINGS[judgment]}
                </span>
                <Kbd chord={listJudgmentChord(key)} decorative={false} />
              </li>
            )
          })}
        </ul>
      </SettingsGroupCard>
      <p className="text-pretty text-caption text-muted-foreground">{FIRST_JUDGMENT_COUNTS_NOTE}</p>
    </section>
  )
}
