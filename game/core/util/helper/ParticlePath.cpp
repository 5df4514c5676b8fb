/*
 * Puts each particle on the curve by its age in every late frame. The curve is built from the
 * positions the points had at the last Recompute.
 */
#include "game/core/util/helper/ParticlePath.h"

#include "game/core/extensions/CollectionExtensions.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/SceneObject.h"

void ParticlePath::Recompute() {
  std::vector<Vector3> places;
  for (const Ref<Transform>& point : NotNull(points)) places.push_back(point->Position());
  // With fewer than two places there is no curve, the length is 0 and OnLateFrame leaves the
  // particles alone.
  path.reset();
  if (places.size() >= 2) path.emplace(PathShape::Smooth, places[0], std::vector(places.begin() + 1, places.end()));
}

void ParticlePath::OnLateFrame() {
  if (TotalLength() <= 0) return;
  ParticleSystem& system = *Get<ParticleSystem>();
  for (ParticleSystem::Particle& particle : system.Particles()) {
    // At age 1, speed 4 and length 8 the share is 0.5, where the stray is widest.
    float share = Clamp01(particle.age * system.speed.from / TotalLength());
    // Its spin is its own for life, and so serves as the direction in which it strays.
    Vector3 stray = Direction(particle.spin) * (scatter * std::sin(share * Pi));
    particle.place = path->At(share) + stray;
    particle.velocity = {};
  }
}
