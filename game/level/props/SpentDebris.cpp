/*
 * Moves a piece under the endless mode's container, but only when scene, owner and level logic all
 * allow it; otherwise its parent stays.
 */
#include "game/level/props/SpentDebris.h"

#include "game/combat/controller/WeaponController.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/modes/endless/logic/SingleLevelLogic.h"

void KeepAsSpentDebris(Transform& piece, Ref<Logic::Weapon::WeaponGeneric> owner) {
  if (!IsActiveScene(SceneIndex::SingleScene)) return;
  // A null owner does not hold the piece back.
  if (owner && owner->CheckAbilities(WeaponSpecialAbilities::IsAdditionalUnit)) return;
  auto* endless = dynamic_cast<Logic::Global::SingleLevelLogic*>(InfoGameplayController::instance->levelLogic.Get());
  if (endless) piece.SetParent(endless->DestroyedPartsContainer);
}
