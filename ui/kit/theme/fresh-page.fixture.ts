import { moveMouseAway } from './mouse-away.fixture'

/**
 * Runs before each test file in the browser, which shares its page with others: what they left in the storages would sign
 * their learner in again, and the mouse would point at what is drawn. Which file comes before which is chance.
 */
localStorage.clear()
sessionStorage.clear()
for (const { name } of await indexedDB.databases()) if (name) indexedDB.deleteDatabase(name)
await moveMouseAway()
