/** The answer, or null when it takes longer than that. What was asked for goes on by itself. */
export async function answerInTime<Answer>(
  patienceMs: number,
  answer: Promise<Answer>,
): Promise<Answer | null> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const tooLate = new Promise<null>((resolve) => {
    timer = setTimeout(resolve, patienceMs, null)
  })
  try {
    return await Promise.race([answer, tooLate])
  } finally {
    clearTimeout(timer)
  }
}
