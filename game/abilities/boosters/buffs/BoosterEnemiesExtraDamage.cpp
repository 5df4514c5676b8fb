/*
 * Lowers the damage that the player's side takes by setting a factor on the TakenDamageScaler of
 * every tower part and weapon part it is given. Activate builds three pieces, for enemy weapons,
 * the player's tower and the player's weapon, and starts them together; Teardown disposes of them.
 * The enemy piece only shows an effect above the unit.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForEnemyWeapon.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerTower.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerWeapon.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/BoosterImpl_ExtraValues.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/extensions/WeaponExtensions.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"

namespace Logic::Boosters::Implementations {

// Enemies hurt less. They only wear its mark: it is the player's tower and weapon that take less.
class BoosterEnemiesExtraDamage : public ABooster {
 public:
  RangedFloat damageScaler = 0.5f;
  PlaySoundSettings fxSound;
  FIELDS(BoosterEnemiesExtraDamage, ABooster, damageScaler, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  BoosterPieces impl;
};

std::unique_ptr<IBoosterSettings> BoosterEnemiesExtraDamage::Settings() const {
  // An average scaler of 0.5 gives |1 - 0.5| = 0.5, and abs keeps the figure positive for a scaler
  // above 1 too.
  return Figures({Percent(std::abs(1 - damageScaler.Avg()))});
}

void BoosterEnemiesExtraDamage::Activate() {
  using namespace Model;
  PlayActivationSound();
  PlayLater(this, fxSound, 0.2f);
  // The factor is drawn once and copied into the lambda, so tower and weapon parts all share it,
  // whenever their pieces are made.
  auto protect = [id = Id(), factor = damageScaler.Random()](const auto& parts, BoosterPieces& pieces) {
    for (const auto& part : parts)
      if (part) AddPiece<BoosterImpl_ExtraValues>(pieces, id, part, &part->TakenDamageScaler).Scaler = factor;
  };
  AddPiece<LambdaBoosterImpl_ForEnemyWeapon>(impl, [](WeaponController& enemy, BoosterPieces&) {
    ShowEffectOnUnit(EffectsType::BoosterReduceDamage, *enemy.weapon, GetLossyBounds(*enemy.weapon).CenterTop());
  });
  // DisposeEach goes with the tower and weapon pieces because their handlers fill a list that must
  // be undone; the enemy handler adds nothing to its list.
  AddPiece<LambdaBoosterImpl_ForPlayerTower>(
      impl, [protect](Towers::Tower& tower, BoosterPieces& pieces) { protect(tower.partsTower, pieces); }, DisposeEach);
  AddPiece<LambdaBoosterImpl_ForPlayerWeapon>(
      impl,
      [protect](PlayerWeaponController& player, BoosterPieces& pieces) { protect(player.weapon->weaponParts, pieces); },
      DisposeEach);
  ActivateEach(impl);
}

void BoosterEnemiesExtraDamage::Teardown() { DisposeEach(impl); }

}  // namespace Logic::Boosters::Implementations
