/** How particles move: what a tick leaves of their speed, how far it pulls them down, how much faster the fastest start. */
const DECAY = 0.9
const GRAVITY_PER_TICK = 3
const MAX_VELOCITY_FACTOR = 1.5

const MAX_START_VELOCITY = 45
/** The part of the height that stays free above the highest particle. */
const HEADROOM = 0.15
const BISECTIONS = 30

const UP = 90

/** The direction in which a burst rises highest, in degrees. */
function steepestDirection(angle: number, spread: number): number {
  const [lowest, highest] = [angle - spread / 2, angle + spread / 2]
  if (lowest <= UP && UP <= highest) return UP
  return Math.abs(lowest - UP) < Math.abs(highest - UP) ? lowest : highest
}

function riseOf(startVelocity: number, steepness: number): number {
  let velocity = startVelocity * MAX_VELOCITY_FACTOR
  let rise = 0
  while (steepness * velocity > GRAVITY_PER_TICK) {
    rise += steepness * velocity - GRAVITY_PER_TICK
    velocity *= DECAY
  }
  return rise
}

/** The speed at which a burst stays inside the window, with the height above its origin in pixels. */
export function confettiLaunchSpeed(height: number, angle: number, spread: number): number {
  const steepness = Math.sin((steepestDirection(angle, spread) * Math.PI) / 180)
  const fits = (velocity: number) => riseOf(velocity, steepness) <= height * (1 - HEADROOM)
  if (fits(MAX_START_VELOCITY)) return MAX_START_VELOCITY
  let fitting = 0
  let tooFast = MAX_START_VELOCITY
  for (let step = 0; step < BISECTIONS; step += 1) {
    const middle = (fitting + tooFast) / 2
    if (fits(middle)) fitting = middle
    else tooFast = middle
  }
  return fitting
}
