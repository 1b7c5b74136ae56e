/*
 * Draws a row of buttons that each open one form of dialog: one for every listed size, two with
 * long content that differ in what scrolls, and a destructive alert dialog. Each dialog keeps its
 * own open state, so the page holds none. `Heading` and `Lines` supply the shared content.
 */
import { Button } from '@/ui/kit/buttons/Button'
import { SettingsIcon } from '@/ui/kit/icons/icons'
import {
  AlertDialog,
  AlertDialogAction,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogFooter,
  AlertDialogHeader,
  AlertDialogTitle,
  AlertDialogTrigger,
} from './alert-dialog'
import {
  Dialog,
  DialogActionFooter,
  DialogBody,
  DialogContent,
  DialogDescription,
  DialogHeader,
  type DialogSize,
  DialogTitle,
  DialogTrigger,
} from './dialog'

export const title = '对话框'

/**
 * Each entry becomes the key, the button label and the `size` of one dialog, so a value may stand
 * here only once. A size added to `DialogSize` doesn't appear until it is listed here.
 */
const sizes: readonly DialogSize[] = [
  'default',
  '2xl',
  'settings',
  'near-fullscreen',
  'near-fullscreen-snug',
  'fullscreen',
]
/** These leave the padding to their content. */
const bareSizes: readonly DialogSize[] = ['settings', 'near-fullscreen', 'near-fullscreen-snug']
/**
 * Runs from day 1 to day 40. The day number makes each string unique, which `Lines` needs because
 * it uses them as keys.
 */
const lines = Array.from({ length: 40 }, (_, index) => `第 ${index + 1} 天：24 个新词，48 个复习`)
/**
 * Resolves after 800 ms and never rejects, so as an `onAction` it acts as a slow save that
 * succeeds.
 */
const pause = () => new Promise((resolve) => setTimeout(resolve, 800))

export default function DialogsShowcase() {
  return (
    <div className="flex flex-wrap gap-3">
      {sizes.map((size) => (
        <Dialog key={size}>
          <DialogTrigger render={<Button variant="outline" />}>{size}</DialogTrigger>
          <DialogContent size={size}>
            <div className={`flex flex-col gap-4 ${bareSizes.includes(size) ? 'p-5' : ''}`}>
              <Heading />
              <DialogActionFooter
                secondary={{ label: '稍后' }}
                primary={{ label: '保存计划', onAction: pause }}
              />
            </div>
          </DialogContent>
        </Dialog>
      ))}
      <Dialog>
        <DialogTrigger render={<Button variant="outline" />}>长内容</DialogTrigger>
        <DialogContent>
          <Heading />
          <Lines />
        </DialogContent>
      </Dialog>
      <Dialog>
        <DialogTrigger render={<Button variant="outline" />}>只滚动正文</DialogTrigger>
        <DialogContent scroll="content">
          <Heading />
          <DialogBody>
            <Lines />
          </DialogBody>
          <DialogActionFooter primary={{ label: '保存计划', onAction: pause }} />
        </DialogContent>
      </Dialog>
      <AlertDialog>
        <AlertDialogTrigger render={<Button variant="destructive" />}>移出生词本</AlertDialogTrigger>
        <AlertDialogContent size="sm">
          <AlertDialogHeader>
            <AlertDialogTitle>移出这 12 个词？</AlertDialogTitle>
            <AlertDialogDescription>它们的学习记录会保留。</AlertDialogDescription>
          </AlertDialogHeader>
          <AlertDialogFooter>
            <AlertDialogAction variant="destructive-solid">移出</AlertDialogAction>
          </AlertDialogFooter>
        </AlertDialogContent>
      </AlertDialog>
    </div>
  )
}

/**
 * Must be drawn inside a `Dialog`, since the title and description belong to the dialog around
 * them.
 */
function Heading() {
  return (
    <DialogHeader>
      <DialogTitle icon={<SettingsIcon />}>调整学习计划，让每天的单词数更适合你最近的时间安排</DialogTitle>
      <DialogDescription>新的安排从明天开始生效，今天的进度不受影响。</DialogDescription>
    </DialogHeader>
  )
}

/**
 * Returns the paragraphs without a wrapper, so they become direct children of `DialogContent` or
 * `DialogBody`.
 */
function Lines() {
  return lines.map((line) => <p key={line}>{line}</p>)
}
