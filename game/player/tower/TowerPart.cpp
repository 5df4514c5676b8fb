#include "game/player/tower/TowerPart.h"

#include "game/combat/effects/EffectManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/player/tower/Tower.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/colliders/BoxCollider.h"

using Logic::Global::PlayerTowerManager;

namespace Logic::Towers {

void TowerPart::InitializePartTower(Tower& currentTower) {
  tower = currentTower;
  spriteRenderer = Get<SpriteRenderer>();
  currentHealth = GetMaxHealthWithMultiplier();
  ShowDamage();
}

float TowerPart::GetMaxHealthWithMultiplier() const {
  const PlayerTowerManager& manager = *PlayerTowerManager::instance;
  return manager.GetPartHealth(isCriticlalPart) * manager.GetPlayerTowerHpMultiplier();
}

void TowerPart::HitValueCheck(float hitValue, bool /*isPenetrateShield*/) {
  if (IsDestroyed) return;
  currentHealth -= hitValue;
  if (currentHealth <= 0)
    PartDestroyed();
  else
    ShowDamage();
}

void TowerPart::PartDestroyed() {
  if (IsDestroyed) return;
  IsDestroyed = true;
  ShowDamage();
  Ref<BoxCollider> rubble = Get<BoxCollider>();
  rubble->SetSize({3, 2});
  rubble->SetOffset({0, -0.5f});
  EffectManager::PlayEffect(EffectManager::EffectsType::StoneDestroy, transform.Position(), 3);
  SoundsManager::PlaySound("StoneBroke", {.maxAmountOnScene = 2});
  std::erase(InfoGameplayController::instance->towerParts, Ref<SceneObject>(object));
  if (isCriticlalPart) tower->DestroyAllParts();
}

void TowerPart::ShowDamage() {
  const char* state = IsDestroyed                                           ? "Broken"
                      : currentHealth < GetMaxHealthWithMultiplier() * 0.6f ? "Cracked"
                                                                            : "Whole";
  spriteRenderer->sprite = PlayerTowerManager::instance->GetPlayerTowerSprite(state + std::to_string(partSpriteIndex));
}

}  // namespace Logic::Towers
