import type { ListFilterDimension, ListFilterExecution, ListFilterOption } from './list-filters'

/** A filter that the learner can use now. */
export interface OfferedFilter<Item> {
  readonly dimension: ListFilterDimension<Item>
  /** Worked out when first asked for: a long list appears before anyone opens its filters. */
  readonly getOptions: () => readonly ListFilterOption[]
  readonly select: 'single' | 'multiple'
  readonly memory: 'remembered' | 'session'
}

type OptionSource<Item> = Pick<ListFilterExecution<Item, unknown>, 'deriveOptionValues'>

export function offeredFilters<Item>(
  dimensions: readonly ListFilterDimension<Item>[],
  execution: OptionSource<Item>,
): readonly OfferedFilter<Item>[] {
  return dimensions
    .filter(({ key }, index) => dimensions.findIndex((other) => other.key === key) === index)
    .map((dimension): OfferedFilter<Item> => {
      let options = dimension.options
      return {
        dimension,
        getOptions: () => {
          options ??= derivedOptions(dimension, execution)
          return options
        },
        select: dimension.select ?? (dimension.options ? 'single' : 'multiple'),
        memory: dimension.memory ?? (dimension.options ? 'remembered' : 'session'),
      }
    })
    .filter(({ dimension, getOptions }) => {
      if (dimension.availableWhen) return dimension.availableWhen(getOptions())
      return dimension.options !== undefined || new Set(execution.deriveOptionValues(dimension, 2)).size > 1
    })
}

function derivedOptions<Item>(
  dimension: ListFilterDimension<Item>,
  execution: OptionSource<Item>,
): readonly ListFilterOption[] {
  const values = [...new Set(execution.deriveOptionValues(dimension))]
  const inOrder = values.every(isNumber)
    ? values.sort((a, b) => Number(a) - Number(b))
    : values.sort((a, b) => a.localeCompare(b, 'zh-CN'))
  return inOrder.map((value) => ({ value, label: dimension.optionLabel?.(value) ?? value }))
}

const isNumber = (text: string) => text.trim() !== '' && Number.isFinite(Number(text))

/** What holds of a stored choice; the rest of it waits for its options to come back. */
export function chosenValues(
  { getOptions, select }: Pick<OfferedFilter<never>, 'getOptions' | 'select'>,
  stored: readonly string[] = [],
): readonly string[] {
  const offered = stored.filter((value) => getOptions().some((option) => option.value === value))
  return select === 'single' ? offered.slice(0, 1) : offered
}

/** The choice in a few words, as the menu shows it beside the filter's name. */
export function chosenLabel(
  { getOptions, select }: Pick<OfferedFilter<never>, 'getOptions' | 'select'>,
  values: readonly string[],
): string | undefined {
  if (values.length === 0) return undefined
  if (select === 'multiple') return `${values.length} 项`
  return getOptions().find(({ value }) => value === values[0])?.label
}
