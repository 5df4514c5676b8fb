/*
 * Filters the offered projectiles down to those worth listing, hands each to a list entry, and
 * passes a tapped entry's choice to the level's projectile control. InitControlPanel builds
 * typesList, whose positions match those of the entries, so the index that an entry was given
 * leads back to its type in SetProjectileInSlot. ShowPanel only rewrites the counts and relies on
 * that list.
 */
#include "game/ui/level/slots/LevelScene_ProjectileSelectPanel.h"

#include "game/core/scenes/InitController.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/level/LevelProjectileControll.h"
#include "game/monetisation/GameMessages.h"
#include "game/ui/level/slots/LevelScene_ProjectileSelectPanelSlot.h"

using Logic::Global::ProjectileController;

void LevelScene_ProjectileSelectPanel::InitControlPanel(const std::vector<ProjectileType>& availableProjectiles,
                                                        ProjectileType defaultProjectile) {
  const ProjectileController& stock = *ProjectileController::instance;
  typesList = availableProjectiles;
  // A type with no stock stays listed while it is equipped, and SetCount then gives it the "Empty"
  // text.
  std::erase_if(typesList, [&](ProjectileType type) {
    return type == defaultProjectile || (stock.GetCountByType(type) == 0 && !stock.CheckProjectileIsEquiped(type));
  });
  // ShowPanel indexes the entries by typesList, so the list may not be longer: 7 types for 5
  // entries leave the first 5.
  if (typesList.size() > projectileSelectList.size()) {
    GameMessages::Warn("There is more projectiles than control slots");
    typesList.resize(projectileSelectList.size());
  }
  for (int i = 0; i < std::ssize(projectileSelectList); i++) {
    if (i < std::ssize(typesList))
      projectileSelectList[i]->InitSlot(i, this, stock.GetSpriteByType(typesList[i]));
    else
      projectileSelectList[i]->DeactivateSlot();
  }
  if (opener) opener->SetActive(!InitController::UseBonusLevelOverridedSettings());
  ShowPanel();
}

void LevelScene_ProjectileSelectPanel::ShowPanel() {
  for (size_t i = 0; i < typesList.size(); i++) projectileSelectList[i]->SetText(SetCount(typesList[i]));
}

std::string LevelScene_ProjectileSelectPanel::SetCount(ProjectileType type) {
  int count = ProjectileController::instance->GetCountByType(type);
  return count == 0 ? LocalizationManager::GetTextByKey("Empty") : std::to_string(count);
}

void LevelScene_ProjectileSelectPanel::SetProjectileInSlot(int index) {
  projectileControl->SetProjectileInSlotIngame(typesList.at(index));
}
