/** How a message tells the learner that the fault is known: reported, or only kept on this computer. */
export function faultRecordedPhrase(reportingAvailable: boolean, kind: 'event' | 'problem'): string {
  const fault = kind === 'event' ? '这次故障' : '问题'
  return reportingAvailable ? `${fault}已自动记录` : `${fault}已记在本机日志`
}
