let batch: object | undefined

/**
 * Within `work` the key guards look at the document once for each question, however many chords are judged.
 * Nothing may open, close or take the focus meanwhile.
 */
export function batchKeyGuards<Result>(work: () => Result): Result {
  if (batch) return work()
  batch = {}
  try {
    return work()
  } finally {
    batch = undefined
  }
}

export function oncePerBatch<Subject, Answer extends NonNullable<unknown> | null>(
  look: (subject: Subject) => Answer,
): (subject: Subject) => Answer {
  const answersOf = new WeakMap<object, Map<Subject, Answer>>()
  return (subject) => {
    if (!batch) return look(subject)
    const answers = answersOf.get(batch) ?? new Map<Subject, Answer>()
    answersOf.set(batch, answers)
    const known = answers.get(subject)
    if (known !== undefined) return known
    const answer = look(subject)
    answers.set(subject, answer)
    return answer
  }
}
