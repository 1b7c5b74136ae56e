/*
 * Holds the texts of the learning settings as data, apart from the components that draw them.
 * settingsEntries gives each entry the category and group of its record, and the components take
 * their entries from these records by key. The last constant flattens the records into the list
 * that the search goes through. A text here is thus both shown and searched, and rewording one
 * also changes which queries find the setting.
 */
import {
  DAILY_REVIEW_LIMIT_RANGE,
  type LimitRange,
  NEW_WORDS_DAILY_LIMIT_RANGE,
} from '@/shared/contracts/learning/limits'
import { localOnlyDescription } from '@/ui/core/preferences/local-only'
import {
  DAILY_REVIEW_LIMIT_TITLE,
  NEW_WORDS_LIMIT_NOTE,
  NEW_WORDS_LIMIT_TITLE,
} from '@/ui/session/review-settings/review-texts'
import { type SettingsVisibilityFacts, settingsEntries } from './settings-entry'

/**
 * Joined by an en dash, not a hyphen: 20 and 300 become `20–300`. The range becomes part of a
 * description, so it can be searched for in just this form.
 */
const rangeText = ({ min, max }: LimitRange) => `${min}–${max}`

/**
 * Shared by both column entries. The pane and the search ask the same condition, so a column's row
 * and its search result come and go together.
 */
const canHideColumns = (facts: SettingsVisibilityFacts) => facts.canvasColumnHidingAllowed

/**
 * In this file, descriptions that go through localOnlyDescription belong to settings whose value
 * is read from the local preferences store; those saved as learning fields have a plain
 * description or none.
 */
export const JUDGMENT_SETTINGS_ENTRIES = settingsEntries(
  { category: 'general', group: '判断' },
  {
    twoGradeJudgment: {
      label: '两档判断',
      description: localOnlyDescription('判断只问会不会：会记为认识，不会记为不认识，不出现模糊'),
      searchKeywords: '会 / 不会',
    },
  },
)

/**
 * Keywords take in the words of the options and of likely complaints, so 不自动读 or 听不清 leads to the
 * right row. A query is matched as one piece of text: `放慢 调速` finds the speeds, but the same two
 * words the other way round do not.
 */
export const LEARNING_AUDIO_SETTINGS_ENTRIES = settingsEntries(
  { category: 'general', group: '发音' },
  {
    wordAutoPlay: {
      label: '自动读单词',
      description: localOnlyDescription('单词刚出来时读，或判断完展开详情时读'),
      searchKeywords: '自动播放 判断前 判断后 不自动读',
    },
    exampleAutoPlay: {
      label: '自动读例句',
      description: localOnlyDescription('展开详情时读完单词接着读这个词的例句'),
      searchKeywords: '自动播放 自动读 例句发音',
    },
    wordAccent: { label: '单词发音', searchKeywords: '美音或英音优先' },
    sentenceAccent: { label: '句子发音', searchKeywords: '句子朗读的美音或英音口音' },
    sentenceVoice: { label: '句子音色', searchKeywords: '句子朗读使用女声或男声' },
    wordSpeed: {
      label: '单词发音速度',
      description: localOnlyDescription(),
      searchKeywords: '语速 放慢 调速 听不清',
    },
    sentenceSpeed: {
      label: '句子朗读速度',
      description: localOnlyDescription(),
      searchKeywords: '例句 长难句 真题 语速 放慢 调速',
    },
  },
)

/**
 * `columnHiding` itself has no `visibleWhen`, as it is the switch that brings the two column rows
 * after it into view; tied to the same condition, it could never be turned on from here.
 */
export const LEARNING_DETAIL_SETTINGS_ENTRIES = settingsEntries(
  { category: 'general', group: '词卡详情' },
  {
    rootSide: { label: '词根面板位置', description: '例句面板显示在另一侧' },
    learnedRootHint: {
      label: '已学词根提示',
      description: '单词详情中显示该词曾在哪些词根中被你标记为已学',
    },
    recapCompactMode: {
      label: '复盘简洁模式',
      description: '复盘默认隐藏词根词缀与例句侧栏，可在页面内随时打开',
    },
    expandWordExampleAnalysis: {
      label: '默认展开词汇举例分析',
      description: '进入词汇举例时自动展开词根词缀分析，关闭后仍可逐项手动展开',
    },
    expandWordMaterials: {
      label: '关系与搭配默认展开',
      description: localOnlyDescription('学习揭示后自动展开关系与搭配，关闭后仍可各自手动展开'),
    },
    columnHiding: {
      label: '允许隐藏学习页左右栏',
      description: localOnlyDescription('打开后学习页可收起左右两栏，关闭时三栏始终显示'),
    },
    rootColumn: {
      label: '词根栏',
      description: localOnlyDescription('学习页揭示后显示词根词缀分析与真题这一栏，关闭即收起'),
      visibleWhen: canHideColumns,
    },
    sentenceColumn: {
      label: '长难句栏',
      description: localOnlyDescription('学习页揭示后显示长难句这一栏，关闭即收起'),
      visibleWhen: canHideColumns,
    },
  },
)

/**
 * The keywords add wordings that label and description lack: 自动加词 finds `autoAdd`, whose label
 * says 自动加入生词本.
 */
export const VOCABULARY_SETTINGS_ENTRIES = settingsEntries(
  { category: 'general', group: '生词本' },
  {
    autoOpenDetail: {
      label: '自动展开记忆思路',
      description: '进入生词本时自动打开右栏，展示第一个词的记忆思路',
      searchKeywords: '生词本自动展开记忆思路 进入生词本时自动打开右栏，展示第一个词的记忆思路',
    },
    autoAdd: {
      label: '判为「不认识」时自动加入生词本',
      description: '各模式进入前可按方案调整',
      searchKeywords: '自动加入生词本 自动加词 不认识 收进生词本 各模式进入前可按方案调整',
    },
  },
)

/**
 * No group is shared here. `wordOrder` gives its label as the title of the group, and `notebook`
 * names that same text as its group, so a search for 取词顺序 finds the first by its label and the
 * second by its group. Change both texts together.
 */
export const LEARNING_WORD_ORDER_SETTINGS_ENTRIES = settingsEntries(
  { category: 'general' },
  {
    wordOrder: { label: '取词顺序', searchKeywords: '可选随机 / 按 Day 顺序 / 收藏顺序' },
    notebook: { label: '生词本', group: '取词顺序' },
  },
)

/**
 * The limits come from the shared contracts, so the text follows when a range changes. FSRS stands
 * in the keywords of the first two entries only, and the search test expects exactly those two for
 * it.
 */
export const FSRS_REVIEW_SETTINGS_ENTRIES = settingsEntries(
  { category: 'general', group: '智能复习' },
  {
    memoryStrength: {
      label: '记忆强度',
      description: '间隔长短：轻松更疏、牢固更密。之后可随时改',
      searchKeywords: '智能复习 记忆强度 轻松 标准 牢固 FSRS',
    },
    dailyReview: {
      label: DAILY_REVIEW_LIMIT_TITLE,
      description: `可设 ${rangeText(DAILY_REVIEW_LIMIT_RANGE)}；达到后会提示，仍可继续复习`,
      searchKeywords: '智能复习 每日复习量 每天复习多少 复习上限 FSRS',
    },
    newWords: {
      label: NEW_WORDS_LIMIT_TITLE,
      description: `${NEW_WORDS_LIMIT_NOTE}，${rangeText(NEW_WORDS_DAILY_LIMIT_RANGE)}`,
      searchKeywords: '智能复习 新词 每天加入复习 没判断过的词 每天最多 进入复习 安排',
    },
    otherModes: {
      label: '今天在别的模式判过的词',
      description: '修改从新的一组生效，正在进行的这一组不变',
      searchKeywords: '智能复习 跳过 再判一次 今日 去重',
    },
  },
)

/**
 * Flattening drops the keys but keeps the order, first of the records and then of the entries in
 * each. Search results appear in that order too.
 */
export const LEARNING_SETTINGS_ENTRIES = [
  JUDGMENT_SETTINGS_ENTRIES,
  LEARNING_AUDIO_SETTINGS_ENTRIES,
  LEARNING_DETAIL_SETTINGS_ENTRIES,
  VOCABULARY_SETTINGS_ENTRIES,
  LEARNING_WORD_ORDER_SETTINGS_ENTRIES,
  FSRS_REVIEW_SETTINGS_ENTRIES,
].flatMap((group) => Object.values(group))
