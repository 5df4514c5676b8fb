/*
 * Multiplies each axis of the local scale by wanted over present world scale: local 2, world 4 and
 * wanted 6 give 3.
 */
#include "game/core/util/TransformExtensions.h"

void SetLossyScale(Transform& transform, Vector3 lossyScale) {
  auto fit = [](float wanted, float local, float world) { return world == 0 ? 0 : wanted * local / world; };
  Vector3 local = transform.LocalScale(), world = transform.WorldScale();
  transform.SetLocalScale(
      {fit(lossyScale.x, local.x, world.x), fit(lossyScale.y, local.y, world.y), fit(lossyScale.z, local.z, world.z)});
}
