/*
 * Ties a repeating booster to the consumable weapons of the player's tower. The tower waiter calls
 * one lambda to build the reviver and another to drop it, and weaponsReviver tells the rest of the
 * class whether there is one. Each ended cooldown passes the settings on again and activates it. A
 * weapon that returns comes back through OnRevived, which plays the sound.
 */
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/boosters/framework/Supporters.h"
#include "game/abilities/boosters/heal/BoosterImpl_HealAlive.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerTower.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/abilities/boosters/revive/BoosterImpl_ReviveTowerWeapon.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/player/tower/Tower.h"

namespace Logic::Boosters::Implementations {

// Brings back the weapons that are mounted on the tower, again and again. It sounds only when one comes back.
class BoosterReviveConsumableTowerWeaponsContinuous : public ABoosterContinuous {
 public:
  Model::HealTypes healType = Model::HealTypes::ReviveAndHeal;
  bool useSameHealPercentage = true;
  RangedFloat healPercentage = 1;
  PlaySoundSettings fxSound;
  FIELDS(BoosterReviveConsumableTowerWeaponsContinuous, ABoosterContinuous, healType, useSameHealPercentage,
         healPercentage, fxSound)

  bool CanAssign() const override;

 protected:
  // Left empty because a round may revive nothing; OnRevived makes the sound instead.
  void PlayActivationSound() override {}
  void InitializeImplementation() override;
  void OnCooldownEnded() override;
  void DisposeImplementation() override;

 private:
  void InitializeReviver(Model::BoosterImpl_ReviveTowerWeapon& reviver) const;
  void OnRevived(Model::BoosterImpl_HealAlive::HealEventArgs& args);

  std::optional<Model::LambdaBoosterImpl_ForPlayerTower> towerWaiter;
  Model::BoosterImpl_ReviveTowerWeapon* weaponsReviver = nullptr;  // the waiter owns it
  bool soundPlayed = false;
};

bool BoosterReviveConsumableTowerWeaponsContinuous::CanAssign() const { return HasMountedWeapon(); }

void BoosterReviveConsumableTowerWeaponsContinuous::InitializeImplementation() {
  auto create = [this](Towers::Tower& tower, BoosterPieces& pieces) {
    weaponsReviver = &AddPiece<Model::BoosterImpl_ReviveTowerWeapon>(pieces, tower.TowerWeaponsConsumable());
    weaponsReviver->Revived.Add(this, &BoosterReviveConsumableTowerWeaponsContinuous::OnRevived);
    InitializeReviver(*weaponsReviver);
  };
  // The pointer does not own the reviver, so it must be cleared along with the pieces, or the next
  // cooldown would use a dead object.
  auto dispose = [this](BoosterPieces& pieces) {
    DisposeEach(pieces);
    weaponsReviver = nullptr;
  };
  towerWaiter.emplace(create, dispose);
  towerWaiter->Activate();
}

void BoosterReviveConsumableTowerWeaponsContinuous::OnCooldownEnded() {
  // Without a tower there is no reviver, and the round passes with no effect.
  if (!weaponsReviver) return;
  // Fields changed since the last round take effect here.
  InitializeReviver(*weaponsReviver);
  weaponsReviver->Activate();
}

void BoosterReviveConsumableTowerWeaponsContinuous::DisposeImplementation() {
  if (towerWaiter) towerWaiter->Dispose();
}

void BoosterReviveConsumableTowerWeaponsContinuous::InitializeReviver(
    Model::BoosterImpl_ReviveTowerWeapon& reviver) const {
  // This replaces the HealIfRevived that the reviver's constructor has set.
  reviver.HealType = healType;
  reviver.UseSameHealPercentage = useSameHealPercentage;
  reviver.HealPercentage = healPercentage;
  reviver.EffectRevive = Model::EffectsType::BoosterRevive;
  reviver.EffectForTowerPart = Model::EffectsType::BoosterHealTower;
}

// Several that come back together sound once.
void BoosterReviveConsumableTowerWeaponsContinuous::OnRevived(Model::BoosterImpl_HealAlive::HealEventArgs&) {
  // The first call finds false, sets it to true and goes on; later calls leave here. With revivals
  // at 0, 0.05 and 0.2 seconds, the first and the third sound.
  if (std::exchange(soundPlayed, true)) return;
  // The reset is booked before the sound is played, so a failure there can't leave the booster
  // mute.
  InvokeDelayed(this, 0.1f, [this] { soundPlayed = false; });
  PlaySounds(fxSound, 0.5f);
}

}  // namespace Logic::Boosters::Implementations
