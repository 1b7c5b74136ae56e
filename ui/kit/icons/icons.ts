/*
 * Binds the kit's icon names to their drawings, so that callers depend on these names and not on
 * those of Remix Icon. A drawing comes from Remix or from the kit's own glyphs, and passes through
 * `icon` for one face or `pairedIcon` for an outline and a filled one. Both give the same
 * defaults: 1em in size, and hidden from assistive technology unless named. Each export must be a
 * component that works without props of its own, because the showcase draws the whole module.
 */
import {
  RiAccountCircleLine,
  RiAddLine,
  RiAlertLine,
  RiArrowDownSLine,
  RiArrowLeftLine,
  RiArrowLeftRightLine,
  RiArrowLeftSLine,
  RiArrowRightSLine,
  RiArrowUpLine,
  RiArrowUpSLine,
  RiBarChart2Fill,
  RiBarChart2Line,
  RiBarChartHorizontalFill,
  RiBarChartHorizontalLine,
  RiBookletFill,
  RiBookletLine,
  RiBookmarkFill,
  RiBookmarkLine,
  RiBookOpenFill,
  RiBookOpenLine,
  RiBookShelfLine,
  RiBrainLine,
  RiCalendarCheckLine,
  RiCalendarCloseLine,
  RiCalendarFill,
  RiCalendarLine,
  RiCheckboxBlankLine,
  RiCheckboxCircleLine,
  RiCheckboxLine,
  RiCheckboxMultipleBlankLine,
  RiCheckboxMultipleFill,
  RiCheckboxMultipleLine,
  RiCheckDoubleLine,
  RiCheckLine,
  RiCloseCircleLine,
  RiCloseLine,
  RiComputerLine,
  RiCupLine,
  RiDeleteBinLine,
  RiEditBoxFill,
  RiEditBoxLine,
  RiEqualizerLine,
  RiErrorWarningLine,
  RiExternalLinkLine,
  RiEyeCloseLine,
  RiEyeFill,
  RiEyeLine,
  RiFileCopyLine,
  RiFilter3Line,
  RiFireLine,
  RiFlag2Line,
  RiFlagLine,
  RiFlashlightLine,
  RiGraduationCapLine,
  RiHashtag,
  RiHistoryLine,
  RiHome5Fill,
  RiHome5Line,
  RiImageLine,
  RiInboxLine,
  RiInformationLine,
  RiKeyboardBoxLine,
  RiLayoutGridLine,
  RiLightbulbFill,
  RiLightbulbLine,
  RiLineChartLine,
  RiListCheck3,
  RiLoader4Line,
  RiLockLine,
  RiLoginBoxLine,
  RiLogoutBoxRLine,
  RiLoopLeftLine,
  RiMegaphoneLine,
  RiMoonClearLine,
  RiMoonLine,
  RiMore2Line,
  RiMoreLine,
  RiNewspaperLine,
  RiNotification3Line,
  RiPaletteLine,
  RiPencilLine,
  RiPlayLine,
  RiPriceTag3Line,
  RiPulseLine,
  RiPuzzle2Fill,
  RiPuzzle2Line,
  RiQuestionLine,
  RiRepeatLine,
  RiResetLeftLine,
  RiResetRightLine,
  RiSearchLine,
  RiSettings3Line,
  RiShapesLine,
  RiShieldLine,
  RiSideBarLine,
  RiSkipForwardLine,
  RiStackLine,
  RiSubtractLine,
  RiSunLine,
  RiTimeLine,
  RiTimerLine,
  RiUserLine,
  RiVerifiedBadgeLine,
  RiVolumeMuteLine,
  RiWifiOffLine,
} from '@remixicon/react'
import { icon, pairedIcon } from './icon'
import {
  BellRinging,
  CursorClick,
  HalfCircle,
  SiteMap,
  SiteMapFilled,
  TrendDown,
  TrendUp,
} from './own-glyphs'

/**
 * The string repeats the export name, because `icon` cannot see which constant it is assigned to.
 * It becomes `displayName`, which the showcase uses as a React key, so two icons must not share
 * one.
 */
export const ArrowLeftIcon = icon('ArrowLeftIcon', RiArrowLeftLine)
export const ArrowUpIcon = icon('ArrowUpIcon', RiArrowUpLine)
export const BellIcon = icon('BellIcon', RiNotification3Line)
/**
 * The kit's own glyphs take the same props as Remix's, so they go through the same wrapper.
 */
export const BellRingingIcon = icon('BellRingingIcon', BellRinging)
/**
 * The outline comes first, then the filled face. Both have the same type, so exchanging them would
 * compile and show the filled face by default.
 */
export const BookOpenIcon = pairedIcon('BookOpenIcon', RiBookOpenLine, RiBookOpenFill)
export const BookmarkIcon = pairedIcon('BookmarkIcon', RiBookmarkLine, RiBookmarkFill)
export const BooksIcon = icon('BooksIcon', RiBookShelfLine)
export const BrainIcon = icon('BrainIcon', RiBrainLine)
/**
 * The only calendar here with a filled face. `IconWeightSwap` also accepts a single-faced icon by
 * type, but would then fade between two equal pictures; give it icons made with `pairedIcon`.
 */
export const CalendarIcon = pairedIcon('CalendarIcon', RiCalendarLine, RiCalendarFill)
export const CalendarCheckIcon = icon('CalendarCheckIcon', RiCalendarCheckLine)
export const CalendarXIcon = icon('CalendarXIcon', RiCalendarCloseLine)
/**
 * The export name need not match the drawing's name: this one is Remix's stack.
 */
export const CardsIcon = icon('CardsIcon', RiStackLine)
export const ChartBarIcon = pairedIcon('ChartBarIcon', RiBarChart2Line, RiBarChart2Fill)
export const ChartBarHorizontalIcon = pairedIcon(
  'ChartBarHorizontalIcon',
  RiBarChartHorizontalLine,
  RiBarChartHorizontalFill,
)
export const ChartLineIcon = icon('ChartLineIcon', RiLineChartLine)
/**
 * `SelectItem` shows this beside the chosen option.
 */
export const CheckIcon = icon('CheckIcon', RiCheckLine)
export const CheckCircleIcon = icon('CheckCircleIcon', RiCheckboxCircleLine)
export const CheckboxIcon = icon('CheckboxIcon', RiCheckboxLine)
export const ChecksIcon = icon('ChecksIcon', RiCheckDoubleLine)
/**
 * The chevrons use Remix's `ArrowS` drawings, which have no shaft; `ArrowLeftIcon` and
 * `ArrowUpIcon` use those with one.
 */
export const ChevronDownIcon = icon('ChevronDownIcon', RiArrowDownSLine)
export const ChevronLeftIcon = icon('ChevronLeftIcon', RiArrowLeftSLine)
export const ChevronRightIcon = icon('ChevronRightIcon', RiArrowRightSLine)
export const ChevronUpIcon = icon('ChevronUpIcon', RiArrowUpSLine)
export const ClockIcon = icon('ClockIcon', RiTimeLine)
export const CloseIcon = icon('CloseIcon', RiCloseLine)
export const CoffeeIcon = icon('CoffeeIcon', RiCupLine)
export const CopyIcon = icon('CopyIcon', RiFileCopyLine)
export const CursorClickIcon = icon('CursorClickIcon', CursorClick)
/**
 * Three dots in a column; `MoreIcon` has them in a row.
 */
export const DragHandleIcon = icon('DragHandleIcon', RiMore2Line)
export const ExternalLinkIcon = icon('ExternalLinkIcon', RiExternalLinkLine)
/**
 * `ConcealToggleButton` leaves `filled` unset, so the outline appears there and matches
 * `EyeClosedIcon`, which has no filled face.
 */
export const EyeIcon = pairedIcon('EyeIcon', RiEyeLine, RiEyeFill)
export const EyeClosedIcon = icon('EyeClosedIcon', RiEyeCloseLine)
/**
 * The default picture on the trigger of `ListFilterMenu`.
 */
export const FilterIcon = icon('FilterIcon', RiFilter3Line)
export const FinishFlagIcon = icon('FinishFlagIcon', RiFlag2Line)
export const FireIcon = icon('FireIcon', RiFireLine)
export const FlagIcon = icon('FlagIcon', RiFlagLine)
export const GraduationCapIcon = icon('GraduationCapIcon', RiGraduationCapLine)
export const GridIcon = icon('GridIcon', RiLayoutGridLine)
/**
 * The left half is solid and the right half dashed. Half the circumference at radius 9 is about
 * 28.27 units, or 11 stretches of 2.57; the offset makes the first a gap, so the last is a gap
 * too, and the dashes stay clear of the solid half.
 */
export const HalfCircleIcon = icon('HalfCircleIcon', HalfCircle)
export const HashIcon = icon('HashIcon', RiHashtag)
export const HistoryIcon = icon('HistoryIcon', RiHistoryLine)
export const HomeIcon = pairedIcon('HomeIcon', RiHome5Line, RiHome5Fill)
export const ImageIcon = icon('ImageIcon', RiImageLine)
export const InboxIcon = icon('InboxIcon', RiInboxLine)
export const InfoIcon = icon('InfoIcon', RiInformationLine)
export const KeyboardIcon = icon('KeyboardIcon', RiKeyboardBoxLine)
export const LightbulbIcon = pairedIcon('LightbulbIcon', RiLightbulbLine, RiLightbulbFill)
export const LightningIcon = icon('LightningIcon', RiFlashlightLine)
export const ListBulletsIcon = icon('ListBulletsIcon', RiListCheck3)
export const LockIcon = icon('LockIcon', RiLockLine)
export const MegaphoneIcon = icon('MegaphoneIcon', RiMegaphoneLine)
export const MinusIcon = icon('MinusIcon', RiSubtractLine)
export const MonitorIcon = icon('MonitorIcon', RiComputerLine)
export const MoonIcon = icon('MoonIcon', RiMoonLine)
export const MoonStarsIcon = icon('MoonStarsIcon', RiMoonClearLine)
export const MoreIcon = icon('MoreIcon', RiMoreLine)
export const NewspaperIcon = icon('NewspaperIcon', RiNewspaperLine)
export const NoteIcon = pairedIcon('NoteIcon', RiEditBoxLine, RiEditBoxFill)
export const OfflineIcon = icon('OfflineIcon', RiWifiOffLine)
export const PaletteIcon = icon('PaletteIcon', RiPaletteLine)
export const PencilIcon = icon('PencilIcon', RiPencilLine)
export const PlayIcon = icon('PlayIcon', RiPlayLine)
export const PlusIcon = icon('PlusIcon', RiAddLine)
export const PulseIcon = icon('PulseIcon', RiPulseLine)
export const PuzzleIcon = pairedIcon('PuzzleIcon', RiPuzzle2Line, RiPuzzle2Fill)
export const QuestionIcon = icon('QuestionIcon', RiQuestionLine)
export const RepeatIcon = icon('RepeatIcon', RiRepeatLine)
/**
 * This and `RotateCwIcon` are a pair that differs in direction: left is counter-clockwise, right
 * is clockwise.
 */
export const RotateCcwIcon = icon('RotateCcwIcon', RiResetLeftLine)
export const RotateCwIcon = icon('RotateCwIcon', RiResetRightLine)
export const SealCheckIcon = icon('SealCheckIcon', RiVerifiedBadgeLine)
export const SearchIcon = icon('SearchIcon', RiSearchLine)
/**
 * The overlapping squares with a check mark; `WindowRestoreIcon` is the blank drawing of the same
 * family.
 */
export const SelectAllIcon = pairedIcon('SelectAllIcon', RiCheckboxMultipleLine, RiCheckboxMultipleFill)
export const SettingsIcon = icon('SettingsIcon', RiSettings3Line)
export const ShapesIcon = icon('ShapesIcon', RiShapesLine)
export const ShieldIcon = icon('ShieldIcon', RiShieldLine)
export const SidebarIcon = icon('SidebarIcon', RiSideBarLine)
export const SignInIcon = icon('SignInIcon', RiLoginBoxLine)
export const SignOutIcon = icon('SignOutIcon', RiLogoutBoxRLine)
export const SkipIcon = icon('SkipIcon', RiSkipForwardLine)
export const SlidersIcon = icon('SlidersIcon', RiEqualizerLine)
export const SpeakerMuteIcon = icon('SpeakerMuteIcon', RiVolumeMuteLine)
/**
 * `icon` adds no motion, so whoever shows this has to turn it, for example through `className`.
 */
export const SpinnerIcon = icon('SpinnerIcon', RiLoader4Line)
export const SquareIcon = icon('SquareIcon', RiCheckboxBlankLine)
export const SunIcon = icon('SunIcon', RiSunLine)
export const SwapIcon = icon('SwapIcon', RiArrowLeftRightLine)
export const SyncIcon = icon('SyncIcon', RiLoopLeftLine)
export const TagIcon = icon('TagIcon', RiPriceTag3Line)
export const TimerIcon = icon('TimerIcon', RiTimerLine)
export const TrashIcon = icon('TrashIcon', RiDeleteBinLine)
/**
 * Both faces are built from the same path strings, so the boxes and lines stay in place when the
 * face changes; the filled one only fills the boxes.
 */
export const TreeStructureIcon = pairedIcon('TreeStructureIcon', SiteMap, SiteMapFilled)
/**
 * `TrendUp` mirrored from top to bottom, each height y becoming 24 − y: the line starts at 6.7
 * instead of 17.3.
 */
export const TrendDownIcon = icon('TrendDownIcon', TrendDown)
export const TrendUpIcon = icon('TrendUpIcon', TrendUp)
export const UserIcon = icon('UserIcon', RiUserLine)
export const UserCircleIcon = icon('UserCircleIcon', RiAccountCircleLine)
export const VocabularyBookIcon = pairedIcon('VocabularyBookIcon', RiBookletLine, RiBookletFill)
export const WarningIcon = icon('WarningIcon', RiAlertLine)
export const WarningCircleIcon = icon('WarningCircleIcon', RiErrorWarningLine)
export const WindowRestoreIcon = icon('WindowRestoreIcon', RiCheckboxMultipleBlankLine)
export const XCircleIcon = icon('XCircleIcon', RiCloseCircleLine)
