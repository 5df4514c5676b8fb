/*
 * Draws a beam from a line, an end point and particles. SetLaser places the end, turns the line
 * and fits the particles' lives to the distance, with a restart through ResetLaser. SetLaserWidth
 * scales from the sizes kept at creation, so repeated calls do not add up.
 */
#include "game/combat/rays/Laser.h"

#include "game/level/night/DarkModeLight.h"
#include "game/level/night/DarkModeManager.h"
#include "game/level/night/DayNightController.h"

void Laser::OnCreated() {
  if (particleForDarkMode) initialAlphaColor = particleForDarkMode->color.a;
  // A missing system still gets an entry, as SetLaserWidth uses one index for both lists.
  for (const Ref<ParticleSystem>& system : proportionalScale)
    initialProportionalStartSize.push_back(system ? system->startSize : Spread());
}

void Laser::SetLaser(Vector2 startPos, Vector2 endPos, float angle) {
  if (Time::scale == 0) return;
  ResetLaser();
  if (endPoint) endPoint->transform.SetPosition(endPos);
  mainLine->transform.SetAngles({0, 0, angle});
  for (const Ref<ParticleSystem>& system : particles) {
    // A speed of zero would divide by zero below.
    if (!system || system->speed.to <= 0) continue;
    // At speed 20 a beam of length 10 gives a life of 0.5 seconds.
    float seconds = Distance(startPos, endPos) / system->speed.to;
    system->life = {seconds, seconds};
  }
  SwitchParticles(true);
}

void Laser::ResetLaser() {
  if (!object.IsActive()) return;
  StartRoutine(Restart());
  SetDarkModeParticleColor();
}

Routine Laser::Restart() {
  SwitchParticles(false);
  co_await Seconds(0.001f);
  SwitchParticles(true);
}

// The night switches its lights itself.
void Laser::SwitchParticles(bool on) {
  for (const Ref<ParticleSystem>& system : particles)
    if (system && !system->Get<DarkModeLight>()) system->object.SetActive(on);
}

void Laser::SetDarkModeParticleColor() {
  Ref<DayNightController> night = DayNightController::instance;
  bool isDark = night && DarkModeManager::instance && DarkModeManager::instance->isDarkModeEnable;
  // The night may only dim the particle: with 0.6 kept at creation, 0.4 is taken over and 0.8 is
  // ignored.
  if (isDark && particleForDarkMode && night->alphaColor <= initialAlphaColor)
    particleForDarkMode->color.a = std::clamp(night->alphaColor, minColorAlpha, 1.0f);
}

void Laser::SetLaserWidth(float width) {
  mainLine->transform.SetLocalScale({mainLine->transform.LocalScale().x, width, 1});
  if (endPoint) endPoint->transform.SetLocalScale({width, width, 1});
  for (size_t i = 0; i < proportionalScale.size(); i++) {
    if (!proportionalScale[i]) continue;
    // A width of 0.5 gives a factor of 2; zero has no inverse, so the old scale stays.
    if (width != 0) proportionalScale[i]->transform.SetLocalScale({1, 1 / width, 1});  // undoes the line's stretch
    const Spread& size = initialProportionalStartSize[i];
    if (i < particles.size() && particles[i]) particles[i]->startSize = {size.from * width, size.to * width};
  }
}
