/*
 * Computes two kinds of PNG pixel by pixel: the support code and a sample landscape. Each painter
 * works out its sizes first and then hands paintPng a function that returns the colour at a point.
 * The landscape draws its varying measures from hashes of the name, not from random numbers.
 */
import { hashOf } from '../data/hash'
import { type Colour, paintPng } from './png'

/** The support address, mailto:support@mail.localhost, as a code to scan. */
const SUPPORT_CODE = [
  '#######.##..####.##...#######',
  '#.....#.#....###.###..#.....#',
  '#.###.#.#######.....#.#.###.#',
  '#.###.#..#.#..##.#.##.#.###.#',
  '#.###.#.######.#.###..#.###.#',
  '#.....#....####..##...#.....#',
  '#######.#.#.#.#.#.#.#.#######',
  '...........##.#....#.........',
  '#..######..#######...#..#.###',
  '.#.#...##..#..#..###.#.###...',
  '###..###...#..#..#..##....#..',
  '.#.##....##...##.####....#.##',
  '#.#.#.#.#...###.....#.##...#.',
  '.#.....##..##....##.#####.#.#',
  '##..#.#.#####.##..##..#.##..#',
  '.#...#.##..####.#.#...#.#####',
  '#.##..##.......#...##......#.',
  '#.##.#.#..##......###.#.###..',
  '##.####.#...###.#..#.####...#',
  '##.###..###.##.##..##...####.',
  '##.#..#.#....#...#..#####.#..',
  '........##.###..#...#...#....',
  '#######.#....#.##.###.#.#....',
  '#.....#.######..##.##...##.##',
  '#.###.#.######.##..######....',
  '#.###.#.##..#.#.#...##.#.###.',
  '#.###.#.....#.#.#..#.#.##.###',
  '#.....#..#..#..#..#..#.####.#',
  '#######.#...#....####...##...',
]

const MODULE_SIZE = 8
const MARGIN = 4

export function supportPicture(): Buffer {
  // The margin lies on both sides: 29 rows and 2 times 4 modules make 37, which at 8 pixels each
  // gives 296.
  const size = (SUPPORT_CODE.length + 2 * MARGIN) * MODULE_SIZE
  // Turns a pixel into a row or column of the code. Pixels 0 to 31 give -4 to -1, and pixel 32
  // gives 0. Indexes outside the code find undefined, which paints the margin white.
  const module = (point: number) => Math.floor(point / MODULE_SIZE) - MARGIN
  return paintPng(size, size, (x, y) =>
    SUPPORT_CODE[module(y)]?.[module(x)] === '#' ? [24, 26, 27] : [255, 255, 255],
  )
}

const WIDTH = 640
const HEIGHT = 360
const HILLS = 3

function mix(from: Colour, to: Colour, share: number): Colour {
  // A share of 0 gives the first colour and 1 the second, channel by channel; results may be
  // fractions.
  const at = (index: 0 | 1 | 2) => from[index] + (to[index] - from[index]) * share
  return [at(0), at(1), at(2)]
}

/** Stands in for an illustration: hills under a sky, different for every name. */
export function samplePicture(name: string): Buffer {
  // Each feature hashes its own key, so that sun and hills vary separately.
  const chance = (what: string) => hashOf(`${name}/${what}`)
  const sun = { x: WIDTH * (0.2 + 0.6 * chance('sun')), y: HEIGHT * 0.3, radius: 26 + 14 * chance('size') }
  // The bases lie at 198, 252 and 306, each hill lower in the picture and darker than the one
  // before. The colour share runs 0, 0.5, 1, and its divisor needs HILLS to be at least 2.
  const hills = Array.from({ length: HILLS }, (_, index) => ({
    base: HEIGHT * (0.55 + 0.15 * index),
    height: 18 + 26 * chance(`height ${index}`),
    width: 60 + 70 * chance(`width ${index}`),
    start: 10 * chance(`start ${index}`),
    colour: mix([152, 193, 172], [46, 108, 84], index / (HILLS - 1)),
  }))
  return paintPng(WIDTH, HEIGHT, (x, y) => {
    // y grows downwards, so a point is in a hill when it lies below its wavy ridge. Taking the
    // last match lets the nearer hill cover those behind it.
    const hill = hills.findLast(
      ({ base, height, width, start }) => y > base + height * Math.sin(x / width + start),
    )
    if (hill) return hill.colour
    // Tested after the hills, so that a hill hides the part of the sun behind it.
    if (Math.hypot(x - sun.x, y - sun.y) < sun.radius) return [250, 214, 137]
    return mix([196, 222, 232], [247, 240, 226], y / HEIGHT)
  })
}
