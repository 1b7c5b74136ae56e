import type {
  ListFilterDimension,
  ListFilterDimensionView,
  ListFilterExecution,
  ListFilterOption,
} from './list-filters'

/** A filter that the learner can use now. */
export interface OfferedFilter<Item> {
  readonly dimension: ListFilterDimension<Item>
  readonly options: readonly ListFilterOption[]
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
    .map((dimension) => ({
      dimension,
      options: dimension.options ?? derivedOptions(dimension, execution),
      select: dimension.select ?? (dimension.options ? 'single' : 'multiple'),
      memory: dimension.memory ?? (dimension.options ? 'remembered' : 'session'),
    }))
    .filter(({ dimension, options }) =>
      dimension.availableWhen ? dimension.availableWhen(options) : dimension.options || options.length > 1,
    )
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
  { options, select }: Pick<OfferedFilter<never>, 'options' | 'select'>,
  stored: readonly string[] = [],
): readonly string[] {
  const offered = stored.filter((value) => options.some((option) => option.value === value))
  return select === 'single' ? offered.slice(0, 1) : offered
}

/** The choice in a few words, as the menu shows it beside the filter's name. */
export function chosenLabel({
  options,
  select,
  values,
}: Pick<ListFilterDimensionView, 'options' | 'select' | 'values'>): string | undefined {
  if (values.length === 0) return undefined
  if (select === 'multiple') return `${values.length} 项`
  return options.find(({ value }) => value === values[0])?.label
}
