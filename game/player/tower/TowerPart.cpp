/*
 * Keeps one block of the player's tower: its look, its health and whether it stands.
 * InitializePartTower stores the tower and lets SetPartSprite choose the sprite and fill the
 * health. Damage then comes in through HitValueCheck, which calls PartDestroyed when nothing is
 * left, while the repair methods end in Rise, which puts the block back. PartDestroyed and Rise
 * both change the level's towerParts list, so IsDestroyed has to be right before Rise reads it.
 */
#include "game/player/tower/TowerPart.h"

#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/abilities/shields/ShieldCover.h"
#include "game/combat/part/skin/LegacyDefaultProviders.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerDependency.h"
#include "game/player/tower/weapons/TowerWeapon.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/colliders/PolygonCollider.h"

namespace Logic::Towers {

using Global::PlayerTowerManager;

// In a duel both sides have the first tower as it comes.
static bool IsDuel() { return IsActiveScene(SceneIndex::MultiplayerScene); }

static float TowerHealthFactor() {
  // The level's record counts upgrades from one and the multiplier is asked for from zero, so a
  // towerUpgrade of 3 asks for 2.
  if (Ref<BonusLevelData> level = Part::LentWeaponLevel())
    return level->spawnedTower->GetHpMultiplier(level->towerUpgrade - 1);
  return PlayerTowerManager::instance->GetPlayerTowerHpMultiplier();
}

int TowerPart::TowerUpgrade() {
  Ref<BonusLevelData> level = Part::LentWeaponLevel();
  return level ? level->towerUpgrade - 1 : PlayerTowerManager::instance->GetCurrentTowerUpgrade();
}

void TowerPart::InitializePartTower(Tower& currentTower) {
  tower = currentTower;
  // The index has to be settled before SetPartSprite, which looks the sprite up by it.
  if (partSpriteIndex == SpriteSheet::OwnSprite) partSpriteIndex = SpriteSheet::IndexOf(Get<SpriteRenderer>()->sprite);
  SetPartSprite();
  partRigidbody = Get<Body>();
  // Rise gives this kind back after PartDestroyed has made a dynamic body static.
  if (partRigidbody) initialRigidbodyType = partRigidbody->Kind();
}

Ref<Sprite> TowerPart::OwnLook() const {
  const PlayerTowerManager& manager = *PlayerTowerManager::instance;
  if (IsDuel()) return manager.GetPlayerTowerSprite(partSpriteIndex, 0, 0);
  if (Ref<BonusLevelData> level = Part::LentWeaponLevel())
    return manager.GetPlayerTowerSprite(level->spawnedTower, TowerUpgrade(), partSpriteIndex);
  return manager.GetPlayerTowerSprite(partSpriteIndex);
}

void TowerPart::SetPartSprite() {
  // This comes before the health is filled, because the full health is worked out from maxHealth.
  if (!blockHpChanging) maxHealth = PlayerTowerManager::instance->GetPartHealth(isCriticlalPart);
  Ref<Sprite> sprite = OwnLook();
  // Without a sprite the block is switched off, and its health and collider stay as they were.
  if (!sprite) return object.SetActive(false);
  Get<SpriteRenderer>()->sprite = sprite;
  currentHealth = GetMaxHealthWithMultiplier();
  if (auto polygon = Get<PolygonCollider>(); polygon && isPartCanResetCollyder) polygon->SetPaths(sprite->Outline());
}

// Changes the look alone. Going back through SetPartSprite also fills the health again.
void TowerPart::PreviewTowerUpgrade(int upgrade) {
  const PlayerTowerManager& manager = *PlayerTowerManager::instance;
  if (Ref<Sprite> sprite = manager.GetPlayerTowerSprite(partSpriteIndex, manager.GetSelectedTower(), upgrade))
    Get<SpriteRenderer>()->sprite = sprite;
}

void TowerPart::InitTowerWeapon() {
  towerWeapon = relatedSlot ? relatedSlot->GetBelow<TowerWeapon>(Inactive::Include) : nullptr;
  if (towerWeapon) towerWeapon->ParentTowerPart = this;
}

float TowerPart::GetMaxHealthWithMultiplier() const { return maxHealth * (IsDuel() ? 1 : TowerHealthFactor()); }

void TowerPart::HitValueCheck(float hitValue, bool isPenetrateShield) {
  if (!isPartCanTakeDamage) return;
  if (!isPenetrateShield && (IsInvulnerability || tower->CheckShieldActive())) return;
  // A hit of 40 with a tower multiplier of 1.5 and a taken-damage factor of 0.5 costs 40 * 1.5 *
  // 0.5 = 30.
  float damage = hitValue * tower->damageMultiplier * TakenDamageScaler.Multiplier();
  // In a duel a hit can't heal, nor take more than is left: 50 against a health of 30 takes 30 and
  // ends at 0.
  if (IsDuel()) damage = std::max(0.0f, std::min(damage, currentHealth));
  currentHealth -= damage;
  if (currentHealth <= 0) PartDestroyed();
}

void TowerPart::PartDestroyed() {
  // The flag is set before the rest, so a second call, even one made from inside this method, ends
  // here.
  if (std::exchange(IsDestroyed, true)) return;
  if (towerWeapon) towerWeapon->TowerDestroyed();
  // Thawing gives the body its earlier kind back, so it has to come before the body is made
  // static. The other way round, the thaw would set the block moving again.
  DisableFrozen();
  if (partRigidbody && partRigidbody->Kind() == BodyKind::Dynamic) partRigidbody->SetKind(BodyKind::Static);
  ExplodeSprite();
  if (isCriticlalPart) tower->DestroyAllParts();
  if (isPartCanHaveLamp) EventManager::towerPartWithLampDestroy();
  if (isPartCanHaveSpotlight) EventManager::towerPartWithSpotlightDestroy();
  std::erase(InfoGameplayController::instance->towerParts, Ref<SceneObject>(object));
}

void TowerPart::ExplodeSprite() {
  for (const auto& stuck : GetAllBelow<Projectile::BaseProjectile>()) {
    // Detached first, so that a projectile doesn't go back to its pool as a child of this block.
    stuck->transform.SetParent(nullptr);
    stuck->ReturnToPool();
  }
  DisableFrozen();
  if (Ref<TowerDependency> link = Get<TowerDependency>()) link->DestroyDependencys();
}

void TowerPart::SetHealth(float value) {
  if (!IsDestroyed && isPartCanTakeDamage) currentHealth = std::min(value, GetMaxHealthWithMultiplier());
}

void TowerPart::RepairBySkill(float percent) {
  float most = maxHealth * TowerHealthFactor(), before = currentHealth;
  // Health below zero counts as zero, so the repair gives its full share: at -20 of 200, 25
  // percent brings it to 50, not 30.
  currentHealth = std::min(most, std::max(before, 0.0f) + percent / 100 * most);
  IsDestroyed = false;
  Rise();
  Repaired({this, before, currentHealth});
}

void TowerPart::RepairDestroyedPart(float percentHealthFromMaxHp) {
  // Cleared before Rise runs, which lists only a block that is not marked as destroyed.
  IsDestroyed = false;
  RepairDestroyedPartHP(GetMaxHealthWithMultiplier() / 100 * percentHealthFromMaxHp);
}

void TowerPart::RepairDestroyedPartHP(float valueHP) {
  currentHealth = valueHP;
  Rise();
}

// A block that stands is a target again.
void TowerPart::Rise() {
  if (partRigidbody) partRigidbody->SetKind(initialRigidbodyType);
  object.SetActive(true);
  std::vector<Ref<SceneObject>>& listed = InfoGameplayController::instance->towerParts;
  // A repair can also reach a block that still stands, and the search keeps that one from being
  // listed twice.
  if (!IsDestroyed && !std::ranges::count(listed, Ref<SceneObject>(object))) listed.push_back(object);
}

void TowerPart::OnEnabled() {
  EventManager::shieldEnabled.Add(this, &TowerPart::ShieldEnabled);
  EventManager::shieldDisabled.Add(this, &TowerPart::ShieldDisabled);
  // A disabled block doesn't hear the shield events, so the state is read afresh here.
  IsInvulnerability = Shield::Cover::IsLeft(&Shield::Cover::ForTower, GameSide::Player1);
}

void TowerPart::OnDisabled() {
  EventManager::shieldEnabled.Remove(this, &TowerPart::ShieldEnabled);
  EventManager::shieldDisabled.Remove(this, &TowerPart::ShieldDisabled);
}

void TowerPart::ShieldEnabled(Ref<Shield::ShieldBase> shield) {
  if (dynamic_cast<Shield::EnergeticTowerShield*>(shield.Get())) IsInvulnerability = true;
}

void TowerPart::ShieldDisabled(Ref<Shield::ShieldBase> shield) {
  if (dynamic_cast<Shield::EnergeticTowerShield*>(shield.Get())) IsInvulnerability = false;
}

}  // namespace Logic::Towers
