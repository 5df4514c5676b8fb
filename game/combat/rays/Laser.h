#pragma once
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/SceneObject.h"

// The look of a laser beam: particles that run from the muzzle exactly as far as its end.
class Laser : public Component {
 public:
  std::vector<Ref<ParticleSystem>> particles;
  std::vector<Ref<ParticleSystem>> proportionalScale;  // the first of those, in their order: they grow with its width
  Ref<ParticleSystem> particleForDarkMode;             // fainter in the dusk
  Ref<SceneObject> endPoint;
  Ref<SceneObject> mainLine;  // points along its x axis
  float minColorAlpha = 0;
  FIELDS(Laser, Component, particles, proportionalScale, particleForDarkMode, endPoint, mainLine, minColorAlpha)

  void SetLaser(Vector2 startPos, Vector2 endPos, float angle);  // not in a pause
  void SetLaserWidth(float width);
  void ResetLaser();
  void SetDarkModeParticleColor();

  void OnCreated() override;

 private:
  Routine Restart();
  void SwitchParticles(bool on);

  float initialAlphaColor = 0;
  std::vector<Spread> initialProportionalStartSize;
};
