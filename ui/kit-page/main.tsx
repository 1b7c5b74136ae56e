/*
 * Reads the choices from the address, sets theme and font size on the html element, then draws the
 * page.
 */
import '@/ui/kit/theme/theme.css'
import { createRoot } from 'react-dom/client'
import { KitPage } from './KitPage'
import { readPageChoices } from './page-choices'

const choices = readPageChoices(window.location.search)
const { classList, dataset } = document.documentElement
// Both themes side by side leave the class off; only dark alone sets it.
classList.toggle(
  'dark',
  choices.themes.every((theme) => theme === 'dark'),
)
dataset.fontSize = choices.fontSize

const root = document.getElementById('root')
if (root) createRoot(root).render(<KitPage choices={choices} />)
