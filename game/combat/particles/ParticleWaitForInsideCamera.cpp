/*
 * Compares an area around the object with the main camera's view each frame, and starts the
 * particle system and its sound once the whole area is inside. The component then switches itself
 * off; InitOnGotFromPool arms it again for the next use.
 */
#include "game/combat/particles/ParticleWaitForInsideCamera.h"

#include "game/core/math/BoundingBox.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

Rect ParticleWaitForInsideCamera::WorldSpaceRect() const {
  Vector2 corner = transform.ToWorld(localSpaceRect.Min());
  return Rect::Between(corner, corner + Vector2(transform.DirectionToWorld(localSpaceRect.Size())));
}

void ParticleWaitForInsideCamera::InitOnGotFromPool() {
  SetEnabled(true);
  Get<ParticleSystem>()->Stop();
  Got();
}

void ParticleWaitForInsideCamera::OnFrame() {
  if (!camera) camera = Camera::Main();
  if (!camera) return;
  ParticleSystem& particles = *Get<ParticleSystem>();
  BoundingBox view = camera->View();
  Rect area = WorldSpaceRect();
  // Both corners must be inside, so an area that is half in view still waits.
  if (view.Contains(area.Min()) && view.Contains(area.Max())) {
    SetEnabled(false);
    particles.Play();
    if (!sfx.soundName.empty()) SoundsManager::PlaySound(sfx);
  } else if (particles.IsPlaying()) {
    particles.Stop();
  }
}
