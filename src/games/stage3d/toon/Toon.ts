import {
  type BufferGeometry,
  type IUniform,
  type Material,
  type Matrix4,
  Mesh,
  ShaderMaterial,
  type ShaderMaterialParameters,
  type Texture,
  Vector2,
  Vector3,
  Vector4,
} from 'three';
import { hexRgb } from '@/core/hexRgb';
import type { DisposalKit } from '../kit/disposal';
import { dataTexture } from '../kit/resources';

/** Colours pass as they are painted; only those of instances come in linear light. */
const vertexShader = `
attribute vec4 nrm, tint; attribute vec2 at;
uniform vec4 uInk; uniform vec3 uLight, uFog; uniform vec2 uBend;
varying vec3 vC, vN; varying vec2 vU; varying float vF;
#ifdef RIG
attribute float bone; uniform mat4 uBones[RIG];
#endif
void main() {
  mat4 m = modelMatrix; vC = tint.rgb; vU = at;
  #ifdef RIG
  m = uBones[int(bone)];
  #endif
  #ifdef USE_INSTANCING
  m = m * instanceMatrix;
  #endif
  #ifdef USE_INSTANCING_COLOR
  if (tint.a > .9) vC *= mix(1.055 * pow(instanceColor, vec3(.41666)) - .055, instanceColor * 12.92, step(instanceColor, vec3(.0031308)));
  #endif
  vec4 w = m * vec4(position, 1.); float s = max(-w.z, 0.) / 60.;
  w.x += 3.3 * s * s / (1. + .4 * s) * mix(uBend.x, uBend.y, min(s, 1.));
  vec3 n = normalize(mat3(m) * nrm.xyz);
  vec4 c = projectionMatrix * viewMatrix * w;
  if (nrm.w > 0.) {
    vec4 e = projectionMatrix * viewMatrix * vec4(n, 0.); float f = projectionMatrix[0][0] * uInk.z;
    float px = uInk.x * nrm.w * 2.54 * clamp(uInk.y / c.w, .28, 1.), len = length((e.xy * c.w - c.xy * e.w) * uInk.zw);
    c += e * min(px * c.w * c.w / max(len, 1e-6), 2. * px * c.w / f);
  }
  #ifndef TURNS
  n = nrm.xyz;
  #endif
  vN = tint.a < .1 ? uLight : n;
  vF = clamp((c.w - uFog.x) / uFog.y, 0., 1.); vF = vF * (2. - vF) * uFog.z;
  gl_Position = c;
}`;

const fragmentShader = `
uniform sampler2D uAtlas; uniform vec3 uLight, uHaze;
varying vec3 vC, vN; varying vec2 vU; varying float vF;
void main() {
  vec3 c = vC * texture2D(uAtlas, vU).rgb; float d = dot(vN, uLight) - .3;
  c = mix(c * (.38 + .5 * c), c, clamp(d / max(fwidth(d), 1e-3) + .5, 0., 1.));
  #ifndef ALPHA
  #define ALPHA 1.
  #endif
  gl_FragColor = vec4(mix(c, uHaze, vF), ALPHA);
}`;

interface ToonOptions {
  /** The stage in points, so that the ink is as wide everywhere. */
  W: number;
  H: number;
  /** The sheet of painted signs; its first corner is white. */
  atlas?: Texture;
  haze?: string;
  /** Where the haze begins, over how much it thickens, and how thick it gets. */
  fog?: readonly [from: number, over: number, most: number];
  /** Points. */
  line?: number;
  /** Behind this distance lines grow thinner. */
  near?: number;
  /** Where the light comes from. */
  light?: readonly [x: number, y: number, z: number];
}

type Uniforms = Record<string, IUniform>;
type Defines = Record<string, number | string>;

/** The light and ink of one scene; all materials made here share them. Meshes come from `Geo`. */
export class Toon {
  readonly uniforms;
  /** Carries its light along: scenery, which never goes dark. */
  readonly still: ShaderMaterial;
  /** The light stays put while the thing turns. */
  readonly turning: ShaderMaterial;
  private readonly kit: DisposalKit;

  constructor(kit: DisposalKit, options: ToonOptions) {
    const { W, H, haze = '#FFD9A0', fog = [16, 130, 0.86], line = 2.2, near = 9, light = [-0.45, 0.5, 0.75] } = options;
    const [r, g, b] = hexRgb(haze);
    this.kit = kit;
    this.uniforms = {
      uInk: { value: new Vector4(line, near, W / 2, H / 2) },
      uLight: { value: new Vector3(...light).normalize() },
      uFog: { value: new Vector3(...fog) },
      uHaze: { value: new Vector3(r / 255, g / 255, b / 255) },
      uBend: { value: new Vector2() },
      uAtlas: { value: options.atlas ?? dataTexture(kit, new Uint8Array([255, 255, 255, 255]), 1) },
    };
    this.still = this.make();
    this.turning = this.make({ TURNS: 1 });
  }

  /** A material of its own: instances with colours of their own and without may not share one. */
  make(defines: Defines = {}, uniforms: Uniforms = {}, options: ShaderMaterialParameters = {}): ShaderMaterial {
    const shared = { ...this.uniforms, ...uniforms };
    return this.kit.own(new ShaderMaterial({ vertexShader, fragmentShader, uniforms: shared, defines, ...options }));
  }

  /** Of its own colours, but seen through. */
  glass(alpha: number, defines: Defines = {}): ShaderMaterial {
    return this.make({ ...defines, ALPHA: alpha.toFixed(2) }, {}, { transparent: true, depthWrite: false });
  }

  /** For a person: each part moves with its joint. */
  rig(joints: readonly { matrixWorld: Matrix4 }[]): ShaderMaterial {
    return this.make({ TURNS: 1, RIG: joints.length }, { uBones: { value: joints.map((joint) => joint.matrixWorld) } });
  }
}

/** A thing that is drawn once, wherever it stands. */
export function toonMesh(kit: DisposalKit, shape: BufferGeometry, material: Material, renderOrder = 0): Mesh {
  const mesh = new Mesh(kit.own(shape), material);
  mesh.frustumCulled = false;
  mesh.matrixAutoUpdate = false;
  mesh.renderOrder = renderOrder;
  return mesh;
}
