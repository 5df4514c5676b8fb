/*
 * Makes the particle systems below the object emit sparks that take enemy or friendly projectiles
 * out on contact. OnCreated gathers the collision relays and settles the count, OnStart shares
 * that count out as timed bursts and subscribes to each relay, and after that the relays drive
 * OnCollided until OnDestroyed unsubscribes. Relays can be gone by the time they are needed, so
 * the methods work on the filtered copy from Existing.
 */
#include "game/abilities/shields/SuicideShieldParticles.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/components/ParticleCollisionHandler.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"

void SuicideShieldParticles::OnCreated() {
  if (collisions.empty()) collisions = GetAllBelow<ParticleCollisionHandler>(Inactive::Include);
  SetInitialParticlesCount(particlesCount);
}

void SuicideShieldParticles::OnStart() {
  std::vector<Ref<ParticleCollisionHandler>> relays = Existing();
  if (relays.empty()) return;
  // The division drops the remainder: 12 sparks on 5 relays give 2 each, so 10 appear. The lower
  // bound keeps at least one for each relay.
  int each = std::max(1, particlesCount / static_cast<int>(relays.size()));
  // Each relay spreads its own share over the whole spawn time: 12 sparks on 3 relays are 4 each,
  // 0.75 seconds apart for a spawnDuration of 3.
  float interval = std::max(0.01f, spawnDuration / static_cast<float>(each));
  for (const Ref<ParticleCollisionHandler>& relay : relays) {
    relay->Collided.Add(this, &Self::OnCollided);
    ParticleSystem& system = *relay->Particles();
    system.bursts = {{0, 1, each, interval}};
    system.duration = std::max(system.duration, static_cast<float>(each) * interval);
    StartRoutine(SoundSpawns(each, interval));
  }
}

void SuicideShieldParticles::OnDestroyed() {
  for (const Ref<ParticleCollisionHandler>& relay : Existing()) relay->Collided.Remove(this, &Self::OnCollided);
}

std::vector<Ref<ParticleCollisionHandler>> SuicideShieldParticles::Existing() const {
  std::vector<Ref<ParticleCollisionHandler>> relays = collisions;
  std::erase_if(relays, [](const Ref<ParticleCollisionHandler>& relay) { return !relay; });
  return relays;
}

int SuicideShieldParticles::ValidateParticlesCount(int count) const {
  return std::max(count, static_cast<int>(Existing().size()));
}

int SuicideShieldParticles::CurrentParticlesCount() const {
  size_t count = 0;
  for (const Ref<ParticleCollisionHandler>& relay : Existing()) count += relay->Particles()->Particles().size();
  return static_cast<int>(count);
}

Routine SuicideShieldParticles::SoundSpawns(int count, float interval) {
  for (int i = 0; i < count; i++) {
    SoundsManager::PlaySound(spawnSfx);
    co_await WaitForSecondsScaled(interval, &PauseStack::GetSlowmoInverceScaler);
  }
}

void SuicideShieldParticles::OnCollided(SceneObject& other) {
  auto projectile = other.Get<Logic::Projectile::BaseProjectile>();
  // Several sparks can touch one projectile, and those that come after it was switched off must
  // not return it again.
  if (!projectile || !other.IsActive()) return;
  // Read before the return to the pool, after which the object's transform no longer belongs to
  // this shot.
  Vector3 place = other.transform.Position(), scale = other.transform.WorldScale();
  Quaternion rotation = other.transform.Rotation();
  projectile->ReturnToPool();
  SoundsManager::PlaySound(hitFxSound);
  if (hitEffect == EffectManager::EffectsType::None) return;
  EffectManager::GetEffectWithInit(hitEffect)
      .WithPosition(place)
      .WithRotation(rotation)
      .WithLossyScale(scale)
      .WithAutoReturn(3, false)
      .GetOrCreate();
}
