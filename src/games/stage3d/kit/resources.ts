/*
 * Makes three.js textures, glow materials, geometries and instanced meshes, and registers them
 * with a DisposalKit that frees them together. An instanced mesh shares its arrays with an
 * InstanceLayer: the game fills the layer and sets its count, then syncInstanced passes both on
 * for drawing.
 */
import {
  AdditiveBlending,
  type BufferGeometry,
  CircleGeometry,
  ClampToEdgeWrapping,
  DataTexture,
  DynamicDrawUsage,
  InstancedBufferAttribute,
  InstancedMesh,
  LinearFilter,
  LinearMipmapLinearFilter,
  type Material,
  MeshBasicMaterial,
  NoColorSpace,
  PlaneGeometry,
  RepeatWrapping,
  RingGeometry,
  SRGBColorSpace,
  type Texture,
} from 'three';
import type { DisposalKit } from './disposal';
import type { InstanceLayer } from './layers';
import type { Pixels } from './pixels';

interface TextureOptions {
  mips?: boolean;
  repeat?: boolean;
  srgb?: boolean;
}

export function rectTexture(kit: DisposalKit, pixels: Pixels, w: number, h: number, options: TextureOptions = {}): DataTexture {
  const texture = kit.own(new DataTexture(pixels, w, h));
  texture.magFilter = LinearFilter;
  texture.generateMipmaps = options.mips ?? false;
  // A mipmap filter on a texture without mipmaps would leave it incomplete for WebGL, so both
  // settings hang on one option.
  texture.minFilter = options.mips ? LinearMipmapLinearFilter : LinearFilter;
  texture.wrapS = texture.wrapT = options.repeat ? RepeatWrapping : ClampToEdgeWrapping;
  texture.colorSpace = options.srgb ? SRGBColorSpace : NoColorSpace;
  // Without this a DataTexture is never uploaded.
  texture.needsUpdate = true;
  return texture;
}

export const dataTexture = (kit: DisposalKit, pixels: Pixels, n: number, options?: TextureOptions): DataTexture =>
  rectTexture(kit, pixels, n, n, options);

/**
 * Depth stays unwritten so that one glow can't hide another drawn after it behind.
 */
export const additiveMat = (kit: DisposalKit, texture?: Texture): MeshBasicMaterial =>
  kit.own(
    new MeshBasicMaterial({
      map: texture ?? null,
      transparent: true,
      blending: AdditiveBlending,
      depthWrite: false,
      toneMapped: false,
    }),
  );

/**
 * Turns the vertices themselves, so that the face looks up along y and a copy's matrix needs no
 * such turn.
 */
const onGround = <Shape extends BufferGeometry>(shape: Shape): Shape => shape.rotateX(-Math.PI / 2);

export const flatDisc = (kit: DisposalKit, segments: number): BufferGeometry =>
  kit.own(onGround(new CircleGeometry(1, segments)));
/**
 * Two wide, so it reaches 1 from its centre like the disc, and a scale means half the width.
 */
export const flatQuad = (kit: DisposalKit): BufferGeometry => kit.own(onGround(new PlaneGeometry(2, 2)));
export const flatRing = (kit: DisposalKit, inner: number, segments: number): BufferGeometry =>
  kit.own(onGround(new RingGeometry(inner, 1, segments)));
export const uprightQuad = (kit: DisposalKit): BufferGeometry => kit.own(new PlaneGeometry(2, 2));

/** Draws a layer's copies in one call; nothing until it is synced. */
export function instanced(
  kit: DisposalKit,
  geometry: BufferGeometry,
  material: Material,
  layer: InstanceLayer,
  renderOrder = 0,
): InstancedMesh {
  // The kit gets only the mesh here; geometry and material must be owned by whoever made them.
  const mesh = kit.own(new InstancedMesh(geometry, material, layer.cap));
  mesh.instanceMatrix = new InstancedBufferAttribute(layer.mat, 16).setUsage(DynamicDrawUsage);
  mesh.instanceColor = new InstancedBufferAttribute(layer.col, 3).setUsage(DynamicDrawUsage);
  mesh.count = 0;
  mesh.visible = false;
  // Culling would go by bounds that don't follow the copies as they move, and could drop them
  // while in sight.
  mesh.frustumCulled = false;
  mesh.renderOrder = renderOrder;
  mesh.matrixAutoUpdate = false;
  return mesh;
}

export function syncInstanced(mesh: InstancedMesh, layer: InstanceLayer): void {
  mesh.count = layer.n;
  mesh.visible = layer.n > 0;
  // A hidden mesh needs no upload, so old matrices may stay in the arrays.
  if (!mesh.visible) return;
  mesh.instanceMatrix.needsUpdate = true;
  if (mesh.instanceColor) mesh.instanceColor.needsUpdate = true;
}
