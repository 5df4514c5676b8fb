/*
 * Switches a light on and off with the particles of its effect. OnFrame compares whether there are
 * particles with whether the light is enabled, and calls SetLight on a difference. If it is not
 * dark at the start, the object switches itself off.
 */
#include "game/level/night/DarkModeLight.h"

#include "game/core/events/EventManager.h"
#include "game/level/night/DarkModeManager.h"
#include "game/level/night/LightSprite.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

void DarkModeLight::OnCreated() {
  lightSprite = Get<Lumbrel::LightSprite>();
  light = Get<SpriteRenderer>();
  // Show measures by this size, so it is read before anything here scales the object.
  initialScale = transform.LocalScale();
}

void DarkModeLight::OnEnabled() { EventManager::darkModeStateChange.Add(this, &Self::OnNightChanged); }
void DarkModeLight::OnDisabled() { EventManager::darkModeStateChange.Remove(this, &Self::OnNightChanged); }

void DarkModeLight::OnStart() {
  if (!DarkModeManager::IsDark()) return object.SetActive(false);
  object.SetLayer(Layers::Number("Light"));
  if (isNeenResetRotate) transform.SetRotation({});
}

void DarkModeLight::OnNightChanged() {
  if (light) light->SetEnabled(DarkModeManager::IsDark());
}

void DarkModeLight::OnFrame() {
  if (!DarkModeManager::IsDark() || !particle || !light) return;
  bool burns = !particle->Particles().empty();
  if (burns != light->Enabled()) SetLight(burns);
}

void DarkModeLight::SetLight(bool isShow) {
  // A swelling still under way would work against the shrinking.
  swelling.Kill();
  if (isShow)
    Show();
  else
    StartRoutine(Hide());
}

void DarkModeLight::Show() {
  Switch(true);
  swelling = ScaleTo(transform, Vector3(initialScale), durationScale);
  // With an initial size of 1, a light shrunk to 0.5 jumps to 0.7 at once.
  if (transform.LocalScale().x <= initialScale.x)
    transform.SetLocalScale(transform.LocalScale() + Vector3(initialScale / 5));
}

Routine DarkModeLight::Hide() {
  if (transform.LocalScale().x >= 0) {
    transform.SetLocalScale(transform.LocalScale() * 0.9f);
    // The light is still enabled during this wait, so OnFrame, finding no particles, starts the
    // routine again and the shrinking repeats.
    co_await Seconds(0.1f);
  }
  Switch(false);
}

void DarkModeLight::Switch(bool on) const {
  if (lightSprite) lightSprite->SetEnabled(on);
  if (light) light->SetEnabled(on);
}
