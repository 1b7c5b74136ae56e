/*
 * Offers 3, 5 or 7 seconds for the countdown, converting between the select's strings and the
 * number that the hook holds.
 */
import { useR5TimeLimit } from '@/ui/day/rounds/use-r5-time-limit'
import { SessionFormRow } from '@/ui/session/start-dialog/SessionFormRow'
import { SessionFormSelect } from '@/ui/session/start-dialog/SessionFormSelect'

const options = (['3', '5', '7'] as const).map((value) => ({ value, label: `${value} 秒` }))

/** How long a word of the fifth round may take, in the start dialog. */
export function R5TimeLimitRow() {
  const { ready, r5Seconds, setR5Seconds } = useR5TimeLimit()
  return (
    <SessionFormRow
      label="R5 倒计时"
      control={
        <SessionFormSelect
          ariaLabel="第五轮倒计时秒数"
          options={options}
          value={`${r5Seconds}`}
          disabled={!ready}
          onValueChange={(seconds) => {
            // Repeats the condition of `disabled`, so that no change gets through to the hook
            // before it is ready.
            if (ready) setR5Seconds(Number(seconds))
          }}
        />
      }
    />
  )
}
