import { writeFileSync } from 'node:fs'
import type {
  Dialog,
  MessageBoxOptions,
  MessageBoxReturnValue,
  OpenDialogOptions,
  OpenDialogReturnValue,
  SaveDialogOptions,
  SaveDialogReturnValue,
} from 'electron'

/** A dialog that waits for someone. */
export type Question =
  | { readonly kind: 'message'; readonly options: MessageBoxOptions }
  | { readonly kind: 'save'; readonly options: SaveDialogOptions }
  | { readonly kind: 'open'; readonly options: OpenDialogOptions }

/** A button's number, a path, or null for closing the dialog. */
export type Answer = number | string | null

export interface ErrorBox {
  readonly title: string
  readonly content: string
}

export interface Answerer {
  ask(question: Question): Promise<Answer>
  /** Comes back once it has been read. */
  tell(box: ErrorBox): void
}

export function printErrorBox({ title, content }: ErrorBox): void {
  writeFileSync(process.stderr.fd, `${title}\n${content}\n`)
}

/** Nobody sees a dialog of a process without display, so it closes by itself. */
let answerer: Answerer = {
  ask: async (question) => {
    const { message = '', title = '' } = question.options
    process.stdout.write(`没有显示器，对话框已自动关闭：${message || title}\n`)
    return null
  },
  tell: printErrorBox,
}

export function answerDialogs(by: Answerer): void {
  answerer = by
}

/** A dialog may name the window that it belongs to before its options. */
const optionsOf = <Options>(args: readonly unknown[]): Options => args.at(-1) as Options

export const dialog = {
  async showMessageBox(...args: unknown[]): Promise<MessageBoxReturnValue> {
    const options = optionsOf<MessageBoxOptions>(args)
    const answer = await answerer.ask({ kind: 'message', options })
    const response = typeof answer === 'number' ? answer : (options.cancelId ?? 0)
    return { response, checkboxChecked: options.checkboxChecked ?? false }
  },

  async showSaveDialog(...args: unknown[]): Promise<SaveDialogReturnValue> {
    const answer = await answerer.ask({ kind: 'save', options: optionsOf(args) })
    return typeof answer === 'string'
      ? { canceled: false, filePath: answer }
      : { canceled: true, filePath: '' }
  },

  async showOpenDialog(...args: unknown[]): Promise<OpenDialogReturnValue> {
    const answer = await answerer.ask({ kind: 'open', options: optionsOf(args) })
    return typeof answer === 'string'
      ? { canceled: false, filePaths: [answer] }
      : { canceled: true, filePaths: [] }
  },

  showErrorBox: (title: string, content: string): void => answerer.tell({ title, content }),
} satisfies Pick<Dialog, 'showMessageBox' | 'showSaveDialog' | 'showOpenDialog' | 'showErrorBox'>
