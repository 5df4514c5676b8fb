/*
 * Brings a pet into the level and puts it away again, leaving health, effects and cadence to the
 * weapon it holds. Spawning first returns a pet that is still active, then switches the object on
 * and hands the entry point to the weapon. On death the weapon calls back here to have its effects
 * stopped and the object switched off.
 */
#include "game/abilities/pets/PetWeaponController.h"

#include "game/abilities/pets/PetPart.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/LevelView.h"
#include "game/monetisation/GameMessages.h"

bool PetWeaponController::HasWeapon() const {
  if (!weaponGeneric) GameMessages::Report("Invalid weapon generic for pet: " + Name());
  return static_cast<bool>(weaponGeneric);
}

// The upgrade is kept even without a weapon. The weapon reads it for its maximum health and, at
// each spawn, for its part material.
void PetWeaponController::SetPetUpgrade(int upgrade) {
  upgradeId = upgrade;
  if (!weaponGeneric) return;
  const auto& pets = *Logic::Global::PlayerPetsManager::instance;
  SpriteSheet whole = pets.GetItemFullSprites(pets.selectedPet, upgrade);
  SpriteSheet destroyed = pets.GetItemDestroyedSprites(pets.selectedPet, upgrade);
  for (const Ref<PetPart>& part : weaponGeneric->petParts) part->Wear(whole, destroyed);
}

void PetWeaponController::InitializePet() {
  if (HasWeapon()) weaponGeneric->InitializeWeapon(*this);
}

void PetWeaponController::SpawnPet() {
  if (!HasWeapon()) return;
  ReturnWeaponToPool();  // a continue finds it alive, in the middle of whatever it did
  object.SetActive(true);
  weaponGeneric->SpawnPet(SpawnPosition());
}

Vector2 PetWeaponController::SpawnPosition() const {
  InfoGameplayController& view = *InfoGameplayController::instance;
  // With a left edge of -10 and a vertical extent of 5, a flying pet enters at (-4, 6.5); a ground
  // pet starts from (-14, -0.5) before the conversions.
  if (kind == PetType::Flying) return {view.HorizontalExtendLeft() + 6, view.VerticalExtend() + 1.5f};
  return LevelView::ToGround(LevelView::ToShare({view.HorizontalExtendLeft() - 4, 4.5f - view.VerticalExtend()}));
}

void PetWeaponController::ReturnWeaponToPool() {
  if (!object.IsActive()) return;
  weaponGeneric->DisableWeaponEffects();
  weaponGeneric->CheckStuckedProjectiles();
  object.SetActive(false);
}

Ref<Logic::Projectile::BaseProjectile> PetWeaponController::GetProjectileFromPool(ProjectileType type) const {
  return InfoGameplayController::instance->levelLogic->projectileControl->GetProjectileFromTowerWeaponsPool(type);
}
