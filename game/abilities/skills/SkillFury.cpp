/*
 * Repairs the weapons of the player's tower and the destroyed blocks under them, then adds a
 * damage bonus to those weapons until a delayed call ends it. Repair fills weaponsToRepair, which
 * Enrage walks a frame later to add the bonus and DeactivateSkill walks again to take it away.
 * furyEffects holds the effects still showing: OnWeaponKilled takes them out one by one, and
 * DeactivateSkill returns the rest to the pool. The looping sound is tied to instanceId and stops
 * with the last effect or with the skill's object.
 */
#include "game/abilities/boosters/model/ProjectileDamageDoubler.h"
#include "game/abilities/skills/SkillBase.h"
#include "game/abilities/skills/WeaponRepairSkill.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundName.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerDependency.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeapon.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/colliders/CapsuleCollider.h"

class IInitializator;

namespace Logic::Skills {

// Rebuilds the weapons on the tower, with the blocks that carry them, and multiplies their damage for a while.
class SkillFury : public SkillBase {
 public:
  using Blocks = std::vector<Ref<Towers::TowerPart>>;
  using Weapons = std::vector<Ref<Towers::TowerWeapon>>;

  // These names must match the custom names in the upgrade's items exactly. Without a match the
  // defaults at the calls hold: 100 for both repairs and 2 for the damage.
  static constexpr const char* PART_HP_TOWER = "PART_HP_TOWER";
  static constexpr const char* PART_HP_WEAPON = "PART_HP_WEAPON";
  static constexpr const char* DAMAGE_SCALER = "DAMAGE_SCALER";

  EffectManager::EffectsType refairEffect = EffectManager::EffectsType::FuryRepair;  // once, at the tower
  EffectManager::EffectsType furyEffect = EffectManager::EffectsType::FuryBase;      // on each weapon
  SoundName healingSoundName = "Skill_Fury_Healing";
  float healingSoundVolume = 1;
  SoundName buffSoundName = "Skill_Fury_Buff";
  float buffSoundVolume = 1;
  FIELDS(SkillFury, SkillBase, refairEffect, furyEffect, healingSoundName, healingSoundVolume, buffSoundName,
         buffSoundVolume)

  void ActivateSkill() override;
  void DeactivateSkill() override;
  static void GetWeaponsToRepair(const Towers::Tower& tower, Weapons& list);
  static void GetDependentTowerParts(const Weapons& weapons, Blocks& parts);
  static void AddDependencies(const Towers::TowerDependency& dependency, Blocks& parts);

  void OnDestroyed() override;

 private:
  void ClearZone();
  void Repair();
  void Enrage();
  void ShowRepair() const;
  void OnWeaponKilled(Ref<Towers::TowerWeapon> weapon);

  Ref<Towers::Tower> playerTower;
  Weapons weaponsToRepair;
  std::map<int, Ref<SceneObject>> furyEffects;  // by the id of their weapon
  std::shared_ptr<IInitializator> damageDoubler;
  // Zero until the looping sound is started, which tells OnDestroyed whether there is one to stop.
  int instanceId = 0;
};

void SkillFury::ActivateSkill() {
  // A second call would repair again and set a second timer.
  if (std::exchange(isActive, true)) return;
  InvokeDelayed(this, GetTargetValue(SkillUpgradeTarget::Duration, 5), [this] { DeactivateSkill(); });
  ClearZone();
  playerTower = InfoGameplayController::instance->playerTower;
  // Without a standing tower the skill ends here, with the zone already cleared but no weapon
  // listed and no sound begun.
  if (!playerTower || playerTower->IsDestroyed()) return DeactivateSkill();
  Repair();
  // Enrage needs the list that Repair has just filled.
  InvokeSkipOneFrame(this, [this] { Enrage(); });
  ShowRepair();
  instanceId = object.Id();
  SoundsManager::PlayLoop(buffSoundName, instanceId, {.volume = buffSoundVolume, .maxAmountOnScene = 1});
  SoundsManager::PlaySound(healingSoundName, {.volume = healingSoundVolume});
}

void SkillFury::ClearZone() {
  const CapsuleCollider& zone = *Get<CapsuleCollider>();
  Vector2 foot = InfoGameplayController::instance->towerPosition->Position();
  // The zone is raised by half its height so that it stands on the tower's position: with a height
  // of 4 and a foot at 1, its centre is at 3.
  WeaponRepairSkill::ClearZone(foot + Vector2{0, zone.Size().y / 2}, zone.Size(), zone.Lying(), 0);
}

void SkillFury::Repair() {
  Blocks towerPartsToRepair;
  GetWeaponsToRepair(*playerTower, weaponsToRepair);
  // The blocks are picked by being destroyed, so they have to be gathered before any repair.
  GetDependentTowerParts(weaponsToRepair, towerPartsToRepair);
  for (const auto& block : towerPartsToRepair) block->RepairBySkill(GetTargetValue(PART_HP_TOWER, 100));
  for (const auto& weapon : weaponsToRepair) weapon->Repair(GetTargetValue(PART_HP_WEAPON, 100), 100);
}

void SkillFury::GetWeaponsToRepair(const Towers::Tower& tower, Weapons& list) {
  for (const Ref<Towers::TowerWeapon>& weapon : tower.AllTowerWeapons())
    if (weapon) list.push_back(weapon);
}

// Weapons on standing blocks add nothing. A destroyed block with a dependency brings in all that
// is linked to it, and one without is added alone, once, even if it carries several weapons.
void SkillFury::GetDependentTowerParts(const Weapons& weapons, Blocks& parts) {
  for (const Ref<Towers::TowerWeapon>& weapon : weapons) {
    Ref<Towers::TowerPart> block = weapon ? weapon->ParentTowerPart : nullptr;
    if (!block || !block->IsDestroyed) continue;
    if (auto dependency = block->Get<Towers::TowerDependency>())
      AddDependencies(*dependency, parts);
    else if (!std::ranges::count(parts, block))
      parts.push_back(block);
  }
}

void SkillFury::AddDependencies(const Towers::TowerDependency& dependency, Blocks& parts) {
  Ref<Towers::TowerPart> block = dependency.Part();
  // Keeps each block single in the list and also ends the recursion where dependencies form a
  // circle. That works because a block is added before its references are followed. Blocks reached
  // this way are taken whether destroyed or not.
  if (!block || std::ranges::count(parts, block)) return;
  parts.push_back(block);
  for (const Ref<Towers::TowerDependency>& next : dependency.BackReferences())
    if (next) AddDependencies(*next, parts);
}

void SkillFury::Enrage() {
  // All the weapons share this one object, so DeactivateSkill can find it in each list by its
  // pointer.
  damageDoubler = std::make_shared<Boosters::Implementations::Model::LazyProjectileDamageDoubler>(
      object.Id(), GetTargetValue(DAMAGE_SCALER, 2));
  for (const Ref<Towers::TowerWeapon>& weapon : weaponsToRepair) {
    if (!weapon) continue;
    furyEffects[weapon->Id()] = EffectManager::GetEffectWithInit(furyEffect)
                                    .WithParent(weapon->transform)
                                    .WithPosition(weapon->CenterPosition()->Position())
                                    .GetOrCreate();
    weapon->ProjectileInitializators().push_back(damageDoubler);
    weapon->Killed.Add(this, &SkillFury::OnWeaponKilled);
  }
}

void SkillFury::OnWeaponKilled(Ref<Towers::TowerWeapon> weapon) {
  weapon->Killed.Remove(this, &SkillFury::OnWeaponKilled);
  // An unknown id would get an empty entry here, which the erase below removes again.
  Ref<SceneObject> effect = furyEffects[weapon->Id()];
  // The effect may have gone back to the pool by another way, and must not be returned twice.
  if (effect && !ObjectPools::IsInPool(effect)) ObjectPools::Return(effect);
  furyEffects.erase(weapon->Id());
  // With no raging weapon left the loop falls silent, though the skill itself runs on to its end.
  if (furyEffects.empty()) SoundsManager::StopSound(buffSoundName, instanceId);
}

void SkillFury::ShowRepair() const {
  Ref<SceneObject> pattern = EffectManager::GetEffectPrefab(refairEffect);
  if (!pattern) return;
  // Height and depth come from the prefab, and only x from the tower.
  Vector3 place = pattern->transform.Position();
  place.x = InfoGameplayController::instance->towerPosition->Position().x;
  Ref<ParticleSystem> particles = pattern->Get<ParticleSystem>();
  EffectManager::GetEffectWithInit(refairEffect)
      .WithPosition(place)
      .WithAutoReturn(particles ? particles->duration : 3, false)
      .GetOrCreate();
}

void SkillFury::DeactivateSkill() {
  for (const Ref<Towers::TowerWeapon>& weapon : weaponsToRepair) {
    if (!weapon) continue;
    // Compares pointers, so what other boosters have put in the list stays.
    std::erase(weapon->ProjectileInitializators(), damageDoubler);
    weapon->Killed.Remove(this, &SkillFury::OnWeaponKilled);
  }
  // The map is emptied before the effects are returned, so no entry is left for a second call.
  for (const auto& [weapon, effect] : std::exchange(furyEffects, {}))
    if (effect) ObjectPools::Return(effect);
  StopAndRemove();
}

// The sound is stopped here and not in DeactivateSkill, so it also ends when the object is
// destroyed in another way.
void SkillFury::OnDestroyed() {
  SkillBase::OnDestroyed();
  if (instanceId != 0) SoundsManager::StopSound(buffSoundName, instanceId);
}

}  // namespace Logic::Skills
