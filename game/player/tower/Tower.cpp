/*
 * Runs the player's tower as a list of blocks and a list of weapons, and passes damage, repairs
 * and previews on to them. InitializeTower ties the blocks to the tower, fills the mounts with the
 * player's own weapons or those a bonus level lends, and only then lets the blocks look for their
 * weapons. An entry in towerWeapons shares its index with its mount, and null marks an empty one.
 * DestroyAllParts ends it all once, behind a flag that InitializeTower clears.
 */
#include "game/player/tower/Tower.h"

#include "game/abilities/shields/TowerShieldSkill.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/skin/LegacyDefaultProviders.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/data/records/weapon/TowerWeaponType.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/economy/offers/OfferTermsType.h"
#include "game/level/statistics/StatisticController.h"
#include "game/player/tower/TowerGates.h"
#include "game/player/tower/specials/TowerSpecialWeaponController.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/time/Tween.h"

namespace Logic::Towers {

using Global::PlayerTowerManager;

void Tower::OnEnabled() {
  EventManager::RepairTowerPart.Add(this, &Tower::RepairTowerPart);
  EventManager::RepairDestroyedTowerPart.Add(this, &Tower::RepairDestroyedTowerPart);
  EventManager::towerPartReset.Add(this, &Tower::TowerPartReset);
}

// Mirrors OnEnabled, so that a disabled tower no longer answers the global repair and reset
// events.
void Tower::OnDisabled() {
  EventManager::RepairTowerPart.Remove(this, &Tower::RepairTowerPart);
  EventManager::RepairDestroyedTowerPart.Remove(this, &Tower::RepairDestroyedTowerPart);
  EventManager::towerPartReset.Remove(this, &Tower::TowerPartReset);
}

void Tower::InitializeTower(PlayerWeaponController& weapon, bool /*isRespawn*/) {
  playerWeapon = weapon;
  towerGates = GetBelow<TowerGates>(Inactive::Include);
  // A list named in content is kept as it is; only an empty one is filled from the hierarchy.
  if (partsTower.empty()) RefreshTowerParts();
  InfoGameplayController& info = *InfoGameplayController::instance;
  for (const Ref<TowerPart>& part : partsTower) {
    part->InitializePartTower(*this);
    info.towerParts.push_back(part->object);
  }
  info.playerTower = this;
  // Sized before anything is mounted, because Mount writes by index and does not grow the list.
  towerWeapons.assign(towerWeaponsSlots.size(), nullptr);
  PrepareTowerWeapons();
  // A second pass over the blocks, since the weapons they look for exist only after
  // PrepareTowerWeapons.
  for (const Ref<TowerPart>& part : partsTower) part->InitTowerWeapon();
  isDestroyed = false;
  // The short delay lets this call return first, so listeners meet a tower that is fully set up.
  CallAfter(0.001f, Clock::Real, this, [] { PlayerTowerSpawned(); });
}

void Tower::RefreshTowerParts() { partsTower = GetAllBelow<TowerPart>(Inactive::Include); }

void Tower::TowerPartReset() {
  std::vector<Ref<SceneObject>>& listed = InfoGameplayController::instance->towerParts;
  listed.clear();
  for (const Ref<TowerPart>& part : partsTower) listed.push_back(part->object);
}

void Tower::SetParapetBySeason(GameSeason season) {
  Ref<Sprite> sprite = PlayerTowerManager::instance->GetSeasonParapetSprite(season);
  // Without a sprite for the season the parapet keeps the one it has.
  if (sprite && parapet) parapet->sprite = sprite;
}

void Tower::PrepareTowerWeapons() {
  // A level that lends weapons replaces the player's own entirely, on the special slots too.
  if (Ref<BonusLevelData> level = Part::LentWeaponLevel()) return MountLentWeapons(*level);
  MountOwnWeapons();
  for (int slot = 0; slot < std::ssize(specialWeaponSlots); slot++)
    specialWeaponSlots[slot]->SpawnCurrentWeapon(slot, *this);
}

void Tower::MountOwnWeapons() {
  for (int slot = 0; slot < std::ssize(towerWeaponsSlots); slot++)
    Mount(slot, PlayerTowerManager::instance->GetWeaponPrefabForSlot(slot));
}

void Tower::MountLentWeapons(const BonusLevelData& level) {
  const PlayerTowerManager& manager = *PlayerTowerManager::instance;
  // The shorter list sets the bound: with 3 mounts and 5 entries, only entries 0 to 2 are used.
  // None leaves its mount empty.
  for (int slot = 0; slot < std::min(std::ssize(towerWeaponsSlots), std::ssize(level.towerSlots)); slot++)
    if (level.towerSlots[slot] != TowerWeaponType::None)
      Mount(slot, manager.GetWeaponPrefabByType(level.towerSlots[slot]));

  for (int slot = 0; slot < std::min(std::ssize(specialWeaponSlots), std::ssize(level.towerSpecialSlots)); slot++) {
    Ref<TowerSpecialWeaponData> lent = level.towerSpecialSlots[slot];
    if (!lent || lent->type == TowerSpecialWeaponType::None) continue;
    // The level's upgrade number is passed on one lower, so 3 goes in as 2. The upgrades must be
    // as long a list as the slots used, since at() throws beyond its end.
    if (auto data = manager.specialTowerWeapons->GetDataScriptableByType(lent->type))
      specialWeaponSlots[slot]->SpawnBonusLevelWeapon(slot, *this, data, level.towerSpecialSlotsUpgrades.at(slot) - 1);
  }
}

void Tower::Mount(int slot, Ref<SceneObject> pattern) {
  // No pattern means nothing to mount, and the entry in towerWeapons stays as it was.
  if (!pattern) return;
  Ref<Transform> mount = towerWeaponsSlots[slot];
  towerWeapons[slot] = Copy(pattern, mount->Position(), {}, mount)->Get<TowerWeapon>();
  towerWeapons[slot]->InitWeapon(*this, slot);
}

// Works on a copy without the empty mounts, so an index into the result is no longer a mount
// number.
Tower::Weapons Tower::TowerWeaponsConsumable() const {
  Weapons weapons = towerWeapons;
  std::erase_if(weapons, [](const auto& weapon) { return !weapon; });
  return weapons;
}

Tower::Weapons Tower::TowerWeaponsSpecial() const {
  Weapons weapons;
  for (const auto& slot : specialWeaponSlots)
    if (slot->relatedWeapon) weapons.push_back(slot->relatedWeapon);
  return weapons;
}

Tower::Weapons Tower::AllTowerWeapons() const {
  Weapons weapons = TowerWeaponsConsumable();
  // A special weapon that also sits on an ordinary mount is listed once.
  for (const Ref<TowerWeapon>& special : TowerWeaponsSpecial())
    if (!std::ranges::count(weapons, special)) weapons.push_back(special);
  return weapons;
}

void Tower::RadiusDamage(Vector2 point, float maxDamage, float effectiveRadius, float maxDistance,
                         bool isPenetrateShield) {
  for (const Ref<TowerPart>& part : GetPartsInRadius(point, maxDistance)) {
    float distance = Distance(point, Vector2(part->transform.Position()));
    // Beyond the effective radius damage falls with distance: at most 100, with an effective
    // radius of 2, a block at distance 4 takes 50. A block at the very centre takes the first
    // branch, so nothing is divided by zero.
    part->HitValueCheck(distance <= effectiveRadius ? maxDamage : effectiveRadius / distance * maxDamage,
                        isPenetrateShield);
  }
}

Tower::Blocks Tower::GetPartsInRadius(Vector2 point, float radius) const {
  Blocks parts = partsTower;
  // A block exactly at the radius is left out. Fallen blocks are not filtered, so callers may get
  // them too.
  std::erase_if(parts,
                [&](const auto& part) { return Distance(point, Vector2(part->transform.Position())) >= radius; });
  return parts;
}

Tower::Blocks Tower::GetAllCriticalParts() const {
  Blocks parts = partsTower;
  std::erase_if(parts, [](const auto& part) { return !part->isCriticlalPart; });
  return parts;
}

// The routine may run on a component that outlives the tower.
static Routine MultiplyTowerDamage(Ref<Tower> tower, float mul, float time) {
  tower->damageMultiplier = mul;
  co_await Seconds(time);
  if (tower) tower->damageMultiplier = 1;
}

Routine Tower::EnableDamageMultiplier(float mul, float time) { return MultiplyTowerDamage(this, mul, time); }

void Tower::DestroyAllParts() {
  // Set before the event and the hits below, so that a call coming back while the blocks fall
  // returns at once.
  if (std::exchange(isDestroyed, true)) return;
  Global::StatisticController::Instance().SetLostCause(LostCause::TowerKilled);
  EventManager::towerDestroy();
  for (const Ref<TowerPart>& part : partsTower) part->HitValueCheck(10000, false);
  // Only a tower with a player weapon loses it here and fulfils the offer's term.
  if (playerWeapon) {
    playerWeapon->TowerDestroyed();
    GoldOffersModule::OfferTermFulfilled(OfferTermsType::TowerKill);
  }
  InfoGameplayController& info = *InfoGameplayController::instance;
  // If the level already points to another tower, the list of characters is that one's and must
  // stay.
  if (info.playerTower.Get() == this) info.playerCharacters.clear();
}

bool Tower::IsGatesDestroyed() const {
  // A tower without a door counts as having lost it, and so does a door with an empty list of
  // parts.
  return !towerGates || std::ranges::all_of(towerGates->gateParts, [](const auto& part) { return part->IsDestroyed; });
}

bool Tower::CheckShieldActive() const {
  return shieldPosition && shieldPosition->ChildCount() > 0 && shieldPosition->GetBelow<Skills::TowerShieldSkill>();
}

bool Tower::HasShield() const {
  // Only the first special slot is asked for a barrier.
  return CheckShieldActive() || (!specialWeaponSlots.empty() && specialWeaponSlots[0]->IsBarrierActive());
}

void Tower::RepairTowerPart(float healthPercent) {
  // The percentage is of each block's own maximum: with a maximum of 200, 25 adds 50 to its
  // current health.
  for (const Ref<TowerPart>& part : partsTower)
    part->SetHealth(part->CurrentHealth() + part->GetMaxHealthWithMultiplier() / 100 * healthPercent);
}

void Tower::RepairTowerPartHP(float valueHP) {
  for (const Ref<TowerPart>& part : partsTower) part->SetHealth(part->CurrentHealth() + valueHP);
}

Ref<TowerPart> Tower::FirstFallenPart() const {
  // The order of partsTower decides which fallen block is repaired first.
  auto fallen = std::ranges::find_if(partsTower, [](const auto& part) { return part->IsDestroyed; });
  return fallen == partsTower.end() ? nullptr : *fallen;
}

void Tower::RepairDestroyedTowerPart(int healthPercent) {
  if (Ref<TowerPart> fallen = FirstFallenPart()) fallen->RepairDestroyedPart(static_cast<float>(healthPercent));
}

void Tower::RepairDestroyedTowerPartHP(float valueHP) {
  if (Ref<TowerPart> fallen = FirstFallenPart()) {
    // The mark is cleared before the repair, which here gets the bare value; the branch for the
    // weakest block passes a total instead.
    fallen->IsDestroyed = false;
    return fallen->RepairDestroyedPartHP(valueHP);
  }
  Ref<TowerPart> weakest;
  // Among equally weak blocks the last in the list wins, because of the <=.
  for (const Ref<TowerPart>& part : partsTower)
    if (!weakest || part->CurrentHealth() <= weakest->CurrentHealth()) weakest = part;
  // Passes the sum: a block at 30 with a value of 50 gets 80.
  if (weakest) weakest->RepairDestroyedPartHP(weakest->CurrentHealth() + valueHP);
}

void Tower::RepairParts(const Blocks& parts, float healthPercentage) {
  // The caller's list may hold empty entries or blocks of another tower; both are skipped.
  for (const Ref<TowerPart>& part : parts)
    if (part && part->tower.Get() == this) part->RepairBySkill(healthPercentage);
}

void Tower::PreviewTowerUpgrade(int upgrade) {
  for (const Ref<TowerPart>& part : partsTower) part->PreviewTowerUpgrade(upgrade);
}

void Tower::RevertTowerPreview() {
  for (const Ref<TowerPart>& part : partsTower) part->RevertTowerPreview();
}

// The old ones leave their mounts at once, so that the blocks find the new ones.
void Tower::CancelWeaponPreview() {
  for (const Ref<TowerWeapon>& weapon : TowerWeaponsConsumable()) {
    weapon->transform.SetParent(nullptr);
    Destroy(Ref(weapon->object));
  }
  // Emptied before mounting, since Mount leaves an entry alone when there is no pattern, and that
  // entry would still refer to a weapon destroyed above.
  towerWeapons.assign(towerWeaponsSlots.size(), nullptr);
  MountOwnWeapons();
  // As in InitializeTower, the blocks look for their weapons only after mounting.
  for (const Ref<TowerPart>& part : partsTower) part->InitTowerWeapon();
}

void Tower::CancelSpecialWeaponPreview() {
  for (int slot = 0; slot < std::ssize(specialWeaponSlots); slot++)
    specialWeaponSlots[slot]->CancelWeaponPreview(slot, *this);
}

}  // namespace Logic::Towers
