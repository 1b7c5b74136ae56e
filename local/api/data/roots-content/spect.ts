import type { RootEntry } from './types'

export const spect: RootEntry = {
  spelling: 'spect',
  meaning: '看',
  memory: '[[inspect]]：督察走进（in）教室四处看（spect）→ 检查。记住这一眼，spect 就是“看”。',
  source: '拉丁语 specere，看。',
}
