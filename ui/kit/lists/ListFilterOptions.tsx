/*
 * Draws the options of one filter as radio items or checkboxes, with a hit count beside each and
 * notes below them. Longer lists get a search field, whose text narrows the options before they
 * are drawn. Choices go straight back through the filter's `setValues` and `toggle`, so no choice
 * is kept here.
 */
import {
  DropdownMenuCheckboxItem,
  DropdownMenuGroup,
  DropdownMenuLabel,
  DropdownMenuRadioGroup,
  DropdownMenuRadioItem,
} from '@/ui/kit/popups/dropdown-menu'
import { ListFilterCount } from './ListFilterCount'
import { ListFilterNoMatchNote } from './ListFilterNoMatchNote'
import { ListFilterSearch } from './ListFilterSearch'
import type { ListFilterDimensionView, ListFilterOption } from './list-filters'

/** From this many on, looking for an option is quicker by typing. */
const SEARCHED_FROM = 10

/**
 * Picking this one passes no values to `setValues`, and it is shown as chosen while `values` has
 * none.
 */
const all: ListFilterOption = { value: '', label: '全部' }

/** What a filter's submenu holds. */
export function ListFilterOptions({ filter }: { readonly filter: ListFilterDimensionView }) {
  const { label, options } = filter
  // Nine options are drawn as they are; a tenth brings the search field.
  if (options.length < SEARCHED_FROM) return <Options filter={filter} options={options} />
  return (
    <ListFilterSearch aria-label={`搜索${label}选项`} placeholder={`搜索${label}`}>
      {(query) => {
        // Case and outer spaces do not count: " DAY 1 " finds both "Day 1" and "Day 10".
        const wanted = query.trim().toLowerCase()
        const found = options.filter((option) => option.label.toLowerCase().includes(wanted))
        return <Options filter={filter} options={found} />
      }}
    </ListFilterSearch>
  )
}

interface OptionsProps {
  readonly filter: ListFilterDimensionView
  readonly options: readonly ListFilterOption[]
}

function Options({ filter, options }: OptionsProps) {
  // Without `hitCountOf` a count is undefined rather than zero, so no option is reported as
  // lacking a match.
  const { select, values, hitCountOf, optionsDisabled, optionsAriaLabel, optionsNote } = filter
  // Added after the search has narrowed the options, so the way to clear a single choice stays
  // whatever was typed.
  const shown = select === 'single' ? [all, ...options] : options
  return (
    <>
      {select === 'single' ? (
        <DropdownMenuRadioGroup
          aria-label={optionsAriaLabel}
          value={values[0] ?? ''}
          onValueChange={(value: string) => filter.setValues(value === '' ? [] : [value])}
        >
          {shown.map(({ value, label }) => (
            <DropdownMenuRadioItem key={value} value={value} disabled={optionsDisabled}>
              {label}
              <ListFilterCount value={hitCountOf?.(value)} />
            </DropdownMenuRadioItem>
          ))}
        </DropdownMenuRadioGroup>
      ) : (
        <DropdownMenuGroup aria-label={optionsAriaLabel}>
          {shown.map(({ value, label }) => (
            <DropdownMenuCheckboxItem
              key={value}
              checked={values.includes(value)}
              onCheckedChange={() => filter.toggle(value)}
              disabled={optionsDisabled}
            >
              {label}
              <ListFilterCount value={hitCountOf?.(value)} />
            </DropdownMenuCheckboxItem>
          ))}
        </DropdownMenuGroup>
      )}
      <ListFilterNoMatchNote count={shown.filter(({ value }) => hitCountOf?.(value) === 0).length} />
      {optionsNote && (
        <DropdownMenuGroup className="contain-inline-size">
          <DropdownMenuLabel>{optionsNote}</DropdownMenuLabel>
        </DropdownMenuGroup>
      )}
    </>
  )
}
