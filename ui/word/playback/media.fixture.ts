/** An audio element as real ones behave: it changes at once, and tells of it later. */
export class FakeAudio extends EventTarget {
  paused = true
  ended = false
  playbackRate = 1
  defaultPlaybackRate = 1
  preservesPitch = false
  private readonly untold: string[] = []

  play(): void {
    this.ended = false
    if (!this.paused) return
    this.paused = false
    this.untold.push('playing')
  }

  pause(): void {
    if (this.paused) return
    this.paused = true
    this.untold.push('pause')
  }

  end(): void {
    this.pause()
    this.ended = true
    this.untold.push('ended')
  }

  tell(): void {
    for (const event of this.untold.splice(0)) this.dispatchEvent(new Event(event))
  }
}

export class FakeUtterance extends EventTarget {
  rate = 1
}
