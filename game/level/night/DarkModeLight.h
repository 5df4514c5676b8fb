#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class ParticleSystem;
class SpriteRenderer;
namespace Lumbrel {
class LightSprite;
}

// The light that an effect casts at night. It swells when there are particles, and shrinks away after the last.
class DarkModeLight : public Component {
 public:
  Ref<ParticleSystem> particle;
  bool isNeenResetRotate = true;
  float durationScale = 1;
  FIELDS(DarkModeLight, Component, particle, isNeenResetRotate, durationScale)

  void SetLight(bool isShow);
  OPERATIONS(Component, SetLight)

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  void OnNightChanged();
  void Show();
  Routine Hide();
  void Switch(bool on) const;

  Ref<Lumbrel::LightSprite> lightSprite;
  Ref<SpriteRenderer> light;
  Vector2 initialScale;
  Tween swelling;
};
