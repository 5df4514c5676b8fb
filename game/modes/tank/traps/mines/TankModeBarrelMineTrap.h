/*
 * Declares the barrel trap, whose contacts, blasts and destruction all meet in Detonate. The first
 * of them bursts it, and the trap is destroyed shortly after.
 */
#pragma once
#include "game/combat/contacts/ICanBeExploded.h"
#include "game/modes/tank/traps/TankModeGroundTrap.h"
#include "game/modes/tank/traps/mines/TankModeBarrelMineTrapModel.h"

// Bursts when it is touched, shot or reached by a blast, and leaves acid, fire or oil.
class TankModeBarrelMineTrap : public TankModeGroundTrap, public ICanBeExploded {
  FIELDS(TankModeBarrelMineTrap, TankModeGroundTrap)

 public:
  void Detonate();
  void Explode() override { Detonate(); }
  void OnTrapDestroyed() override;

  // Null for a model that is not a barrel's.
  Ref<ATankModeBarrelMineTrapModel> CurrentModel() const {
    return dynamic_cast<ATankModeBarrelMineTrapModel*>(BasicModel().Get());
  }

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnDetectWeapon(ContactSource source, WeaponPart& part, float distance);
  void OnDetectProj(ContactSource source, Logic::Projectile::BaseProjectile& projectile, float distance);
  void OnSplash(ContactSource source, Collider& collider, float distance);
  // Parts and projectiles share this, so the rule on sides is kept in one place.
  void OnTouchedBy(GameSide side);
  void ReleaseHazard(const EffectData& hazard, const IEffectSettings& settings);
  Ref<SceneObject> Show(const EffectData& effect, float seconds);

  // Set by Detonate and not cleared, so a barrel bursts at most once.
  bool isDetonated = false;
};
