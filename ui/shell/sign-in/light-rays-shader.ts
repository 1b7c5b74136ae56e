/** One triangle that covers the whole surface. */
export const VERTEX_SHADER = `
attribute vec2 position;

void main() {
  gl_Position = vec4(position, 0.0, 1.0);
}
`

/** Two families of rays fan out from a light just outside the top right corner, sway, and fade with distance. */
export const FRAGMENT_SHADER = `
precision highp float;

uniform float time;
uniform vec2 resolution;
uniform vec2 mirror;
uniform float speed;
uniform vec3 rayColor1;
uniform vec3 rayColor2;
uniform float intensity;
uniform float spread;
uniform float tilt;
uniform float saturation;
uniform float blend;
uniform float falloff;
uniform float opacity;

const float QUARTER_TURN = 0.785398163;

float strength(vec2 fromLight, float angle, float seedA, float seedB, float sway) {
  float k = dot(normalize(fromLight), vec2(cos(angle), sin(angle)));
  float rays = 0.75 + 0.15 * sin(k * seedA + time * sway) + 0.2 * cos(-k * seedB + time * sway);
  float reach = (resolution.x - length(fromLight)) / resolution.x;
  return clamp(rays, 0.0, 1.0) * clamp(reach, 0.5, 1.0);
}

void main() {
  vec2 pixel = mix(gl_FragCoord.xy, resolution - gl_FragCoord.xy, mirror);
  vec2 light = vec2(1.1, -0.5) * resolution;
  vec2 offset = vec2(pixel.x, resolution.y - pixel.y) - light;
  vec2 fromLight = vec2(
    offset.x * cos(tilt) - offset.y * sin(tilt),
    offset.x * sin(tilt) + offset.y * cos(tilt)
  );

  float opening = spread * 0.275;
  vec3 color =
    rayColor1 * strength(fromLight, QUARTER_TURN + opening, 36.2214, 21.11349, speed) * (1.0 - blend) * 0.9 +
    rayColor2 * strength(fromLight, QUARTER_TURN - opening, 22.3991, 18.0234, speed * 0.2) * blend * 0.9;

  float distance = length(pixel - vec2(1.1, 1.5) * resolution) / resolution.y;
  color *= intensity * 0.4 / pow(max(distance, 0.001), falloff);

  float grey = dot(color, vec3(0.299, 0.587, 0.114));
  color = grey + (color - grey) * saturation;
  gl_FragColor = vec4(color, max(color.r, max(color.g, color.b)) * opacity);
}
`
