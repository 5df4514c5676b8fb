/*
 * Declares a component that serves both the repeller interface and the physics callbacks from one
 * switch and one stored settings object.
 */
#pragma once
#include "game/combat/repel/IProjectileRepeller.h"

// A turning blade that bats projectiles back and kicks their pieces away.
class RotorRepel : public Component, public Logic::Projectile::IProjectileRepeller {
 public:
  bool IsActive = true;
  Logic::Projectile::RepelSettings repelSettings = Logic::Projectile::RepelSettings::Repel();
  FIELDS(RotorRepel, Component, IsActive, repelSettings)

  bool IsRepellingAllowed() const override { return IsActive; }
  void SetIsRepellingAllowed(bool allowed) override { IsActive = allowed; }
  // Hands out the member itself, so a caller that writes to it changes what later projectiles get;
  // GetSettingsFor returns a copy.
  Logic::Projectile::RepelSettings& DefaultSettings() override;
  Logic::Projectile::RepelSettings GetSettingsFor(Ref<Logic::Projectile::BaseProjectile>) override {
    return DefaultSettings();
  }
  bool TryRepel(Ref<Logic::Projectile::BaseProjectile> projectile) override;

  // Static, so that a blade without this component can kick debris too.
  static void KickIfDebris(const SceneObject& met);

  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;
};
