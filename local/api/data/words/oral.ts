/*
 * Lists everyday spoken English phrases as word entries, each with a Chinese meaning and one
 * example sentence beside its translation. Nothing is computed here: the array is constant data in
 * the shape of `WordEntry`, and it leaves the optional parts of that type, such as etymology,
 * relations and exam sentences, unset. The spelling is what tells one phrase from another, so it
 * matters more than the other texts when an entry is edited.
 */
import type { WordEntry } from './types'

/**
 * Spellings stay in lower case without closing punctuation, and each must occur once: `wordId`
 * names a word by its spelling alone, so "no wonder" becomes "word:no wonder", and a corrected
 * spelling yields another name. Meanings carry no part of speech, and "；" parts their senses. In
 * an example the English comes first; both halves are plain strings, so the compiler can't notice
 * a swap. Each English sentence contains its phrase word for word apart from capitals, as "Sounds
 * good to me." does for "sounds good".
 */
export const oralWords: readonly WordEntry[] = [
  {
    spelling: 'no wonder',
    meaning: '难怪；怪不得',
    example: [
      'No wonder the soup tastes sweet: you used sugar instead of salt.',
      '难怪汤是甜的，你把糖当盐放了。',
    ],
  },
  {
    spelling: 'my treat',
    meaning: '我请客',
    example: ['Put your wallet away; tonight is my treat.', '钱包收起来吧，今晚我请客。'],
  },
  {
    spelling: 'sounds good',
    meaning: '听起来不错',
    example: ['"Dumplings at six?" "Sounds good to me."', '“六点吃饺子？”“好啊。”'],
  },
  {
    spelling: 'take your time',
    meaning: '慢慢来；别着急',
    example: ['Take your time; the museum is open until nine.', '慢慢看，博物馆九点才关门。'],
  },
  {
    spelling: 'never mind',
    meaning: '没关系；算了',
    example: ['Never mind the broken cup, did you cut your finger?', '杯子碎了没关系，你划到手指没有？'],
  },
  {
    spelling: 'hang on',
    meaning: '等一下；坚持住',
    example: ['Hang on, I think this is your umbrella, not mine.', '等一下，这好像是你的伞，不是我的。'],
  },
  {
    spelling: 'guess what',
    meaning: '你猜怎么着',
    example: [
      'Guess what? The missing turtle was in the bathtub all along.',
      '你猜怎么着？丢的那只乌龟一直在浴缸里。',
    ],
  },
  {
    spelling: 'it depends',
    meaning: '看情况',
    example: [
      '"Do you like early mornings?" "It depends on what I have to get up for."',
      '“你喜欢早起吗？”“那得看为了什么起床。”',
    ],
  },
  {
    spelling: 'same here',
    meaning: '我也一样',
    example: [
      '"I can\'t feel my toes." "Same here. Let\'s find some hot tea."',
      '“我脚趾头都没知觉了。”“我也是，找点热茶喝吧。”',
    ],
  },
  {
    spelling: 'no big deal',
    meaning: '没什么大不了的',
    example: [
      'You forgot the candles? No big deal, we can use a flashlight.',
      '忘带蜡烛了？没什么大不了的，用手电筒就行。',
    ],
  },
  {
    spelling: 'well done',
    meaning: '干得好',
    example: ["Well done! That is the first cake you haven't burned.", '干得好！这是你头一个没烤糊的蛋糕。'],
  },
  {
    spelling: 'help yourself',
    meaning: '请自便；随便吃',
    example: [
      'Help yourself to the plums, there are far too many for us.',
      '李子随便吃，我们自己根本吃不完。',
    ],
  },
  {
    spelling: 'fair enough',
    meaning: '有道理；行吧',
    example: ['"I cooked, so you do the dishes." "Fair enough."', '“我做的饭，所以你洗碗。”“行吧，有道理。”'],
  },
  {
    spelling: 'watch out',
    meaning: '小心；当心',
    example: ['Watch out for the third step, it likes to surprise people.', '当心第三级台阶，它专爱吓人。'],
  },
  {
    spelling: 'keep in touch',
    meaning: '保持联系',
    example: [
      'We promised to keep in touch, and we still write every New Year.',
      '我们说好要保持联系，至今每年新年还互相写信。',
    ],
  },
  {
    spelling: 'not at all',
    meaning: '一点也不；别客气',
    example: [
      '"Am I disturbing you?" "Not at all, I was only pretending to work."',
      '“打扰你了吗？”“哪里，我只是在假装干活。”',
    ],
  },
  {
    spelling: 'good for you',
    meaning: '真为你高兴；干得漂亮',
    example: ['You told your boss the truth? Good for you!', '你跟老板说实话了？好样的！'],
  },
  {
    spelling: 'no way',
    meaning: '不可能；没门儿',
    example: ['There is no way that fish weighs ten kilos.', '那条鱼不可能有十公斤。'],
  },
  {
    spelling: 'you bet',
    meaning: '当然；没问题',
    example: ['"Will there be music?" "You bet. Bring your drum."', '“会有音乐吗？”“当然，把你的鼓带来。”'],
  },
  {
    spelling: 'after you',
    meaning: '您先请',
    example: [
      '"After you," said the two polite men, and both missed the train.',
      '“您先请。”两位客气的先生互相谦让，结果都没赶上火车。',
    ],
  },
]
