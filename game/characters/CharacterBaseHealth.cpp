// What hurts a stickman, and what shelters him.
#include "game/abilities/armour/AnubisArmourModule.h"
#include "game/characters/CharacterPart.h"
#include "game/characters/ICrewRules.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/player/tower/Tower.h"

namespace Logic::Character {

namespace {
constexpr float certainDeath = 9999;  // no armour softens such a hit

void CountKill(IDamageSource* source, Ref<Projectile::BaseProjectile> projectile) {
  auto* taggedSource = dynamic_cast<IDamageSourceTag*>(source);
  // A tagged source goes before the projectile, which is asked only when the source is null or has
  // no tags. With neither, nothing is counted.
  IDamageSourceTag* killer = taggedSource ? taggedSource : projectile.Get();
  if (!killer) return;
  auto count = [](AchievementType type) {
    Global::AchievementManager::Instance().AchievementProgress(type, AchievementRegion::AllGame, 1);
  };
  const auto& tags = killer->Tags();
  if (tags.ContainsAll({"Projectile", "BombardmentSkill"})) count(AchievementType::TM_BombardmentSkillKill);
  if (tags.ContainsAll({"Projectile", "AutomaticWeapon"})) count(AchievementType::TM_KillWithAutomaticWeapon);
  // Ramming counts only when the source itself carries the tag. A projectile tagged so is not
  // enough.
  if (taggedSource && tags.Contains("Ram")) count(AchievementType::TM_RamKill);
}
}  // namespace

// A hit passes the weapon's and his own invulnerability, the tower's shield, the shield he carries
// and his armour, in that order. What is left comes off his health, and the first of these to stop
// it ends the call with no sound and no loss.
void CharacterBase::CharacterHit(float hitForce, Ref<Projectile::BaseProjectile> projectile, DamageType, bool isStuck,
                                 bool isPenetration, bool mortarProjectile, bool isShieldPartPenetrate,
                                 IDamageSource* source) {
  if (parentWeapon && parentWeapon->partForCheckWeaponCanGetDamage && !parentWeapon->IsCanDamge) return;
  if ((IsInvulnerability && !isPenetration) || isKilled) return;
  bool isBehindTowerShield =
      gameSide == ::GameSide::Player1 && parentWeapon && parentWeapon->CheckTowerShieldIsActive();
  // Mortar shells and penetrating hits pass the tower's shield, but must still get by the carried
  // one unless isShieldPartPenetrate is set.
  if (isBehindTowerShield && !mortarProjectile && !isPenetration) return;
  if (!isShieldPartPenetrate && IsBlockedByCarriedShield(projectile, isStuck)) return;
  auto* anubis = dynamic_cast<AnubisArmourModule*>(armourLogic.ActiveArmour.Get());
  // A hit of 20 with a multiplier of 0.5 becomes 10, and a multiplier of 0 stops it here. A hit of
  // 9999 or more keeps its full force.
  if (anubis && hitForce < certainDeath) {
    hitForce *= anubis->anubisDamageMultiplier;
    if (hitForce <= 0) return;
  }

  if (hitForce > 3 && !isFrozen && CriesWhenHit()) SoundsManager::PlaySound("PlayerHit", {.maxAmountOnScene = 2});
  // This is written before the health falls, so it is in place when CharacteKilled runs. A null
  // source replaces the earlier one too.
  if (parentWeapon) parentWeapon->LastDamageSource = source;
  stickmanHP -= hitForce;
  // Exactly 0 is death: 10 health and a hit of 10 go on to the killing below.
  if (stickmanHP > 0) return;

  if (Helper::IsMultiplayer() && IsPlayerSide(gameSide))
    EventManager::multiplayerDamage(gameSide, GameConsts::maxMultiplayerDamage);
  CharacteKilled();
  CountKill(source, projectile);
}

bool CharacterBase::IsBlockedByCarriedShield(Ref<Projectile::BaseProjectile> projectile, bool isStuck) const {
  if (IsAnyShieldPartDestroyed()) return false;
  // With the shields whole, harm that comes without a projectile is blocked, and so is every
  // projectile but a HarpoonPierce. That one gets through only if it isn't stuck, he is no boss
  // and his crew is not under armour.
  if (!projectile || projectile->projectileType != ProjectileType::HarpoonPierce) return true;
  auto* rules = dynamic_cast<ICrewRules*>(parentWeapon.Get());
  return isStuck || CheckIfBoss() || (rules && rules->IsCrewUnderArmour());
}

bool CharacterBase::IsAnyShieldPartDestroyed() const {
  // Having no shield at all counts as a destroyed one, so callers can read true as "not covered".
  // One destroyed shield out of three is enough, while a null entry doesn't count as destroyed.
  return shieldParts.empty() ||
         std::ranges::any_of(shieldParts, [](const auto& shield) { return shield && shield->IsDestroyed(); });
}

// This is what keeps fire and acid from taking hold. It asks more than CharacterHit does, since a
// shield on the player's tower counts here as well.
bool CharacterBase::IsProtectingByShield() const {
  if (gameSide != ::GameSide::Player1 || !parentWeapon) return false;
  if (parentWeapon->CheckTowerShieldIsActive()) return true;
  auto* player = dynamic_cast<PlayerWeaponController*>(parentWeapon->WeaponController().Get());
  return player && player->GetPlayerTower() && player->GetPlayerTower()->HasShield();
}

void CharacterBase::SetHealth(float value) {
  // The ceiling is raised only for the AI side: a maximum of 40 with a multiplier of 1.5 allows
  // 60. There is no floor.
  stickmanHP = std::min(value, stickmanMaxHP * (gameSide == ::GameSide::AI ? WeaponHealthMultiplier() : 1));
}

void CharacterBase::AddPercentHeal(float percent) {
  // An enemy may stand above the plain maximum. Leaving here keeps the last line from cutting him
  // down to it.
  if (stickmanHP >= stickmanMaxHP) return;
  // With 30 of 40 health, 50 percent adds 20 and gives 50, which the next line brings to 40 even
  // where SetHealth allowed an enemy more.
  SetHealth(stickmanHP + stickmanMaxHP / 100 * percent);
  stickmanHP = std::min(stickmanHP, stickmanMaxHP);
}

void CharacterBase::PlayBloodEffect(float hitForce) {
  // The part picked has its own say: it shows nothing for a force under 3 or while he is frozen.
  if (Bleeds() && !partList.empty()) Helper::GetRandom(partList)->PlayBloodEffect(hitForce);
}

}  // namespace Logic::Character
