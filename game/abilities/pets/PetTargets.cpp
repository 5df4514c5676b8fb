/*
 * Chooses what a pet shoots at. Enemies are drawn at random without repeats until one offers an
 * active part, and the kind of enemy decides which part that is: a fixed one for a staged boss, a
 * limb for a crew without weapon parts, otherwise the first vulnerable part in view.
 */
#include "game/abilities/pets/PetTargets.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/BossPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/bosses/stages/BossFiveStages.h"
#include "game/enemies/bosses/stages/BossStage.h"
#include "runtime/math/Random.h"

namespace PetTargets {

namespace {
bool IsInView(const SceneObject& object) {
  InfoGameplayController& view = *InfoGameplayController::instance;
  Vector2 place = object.transform.Position();
  return object.IsActive() && place.x >= view.HorizontalExtendLeft() && place.x <= view.HorizontalExtendRight() &&
         std::fabs(place.y) <= view.VerticalExtend();
}

// The result is used as an index, so the list must not be empty.
int AnyIndexOf(const auto& list) { return Random::Shared().Range(0, static_cast<int>(list.size())); }

Ref<SceneObject> LimbOf(const ICharacterInWeapon& crew) {
  Ref<SceneObject> limb;
  // Each character overwrites the one before, so the limb belongs to the last one present.
  for (const auto& stickman : crew.GetAllCharacters())
    if (stickman) limb = stickman->PartList().at(AnyIndexOf(stickman->PartList()))->object;
  return limb;
}

Ref<SceneObject> PartOf(Logic::Weapon::WeaponGeneric& unit) {
  if (auto* boss = dynamic_cast<Logic::Weapon::BossFiveStages*>(&unit))
    return boss->bossStagesList.at(0)->stageMainParts.at(0)->object;
  if (auto* crew = dynamic_cast<ICharacterInWeapon*>(&unit); crew && unit.weaponParts.empty()) return LimbOf(*crew);
  if (unit.IsDestroyed()) return nullptr;
  for (const Ref<WeaponPart>& part : unit.weaponParts)
    if (part && !part->isInvulnerability && part->IsAnyShieldPartDestroyed() && !part->IsDestroyed() &&
        IsInView(part->object))
      return part->object;
  return nullptr;
}
}  // namespace

Ref<SceneObject> Pick() {
  // The loop works on a copy of the list. The drawn enemy is swapped to the back and then popped,
  // so none is tried twice and the level's own list stays as it is.
  for (auto left = InfoGameplayController::instance->enemys; !left.empty(); left.pop_back()) {
    std::swap(left[AnyIndexOf(left)], left.back());
    Ref<SceneObject> part = left.back() && left.back()->weapon ? PartOf(*left.back()->weapon) : nullptr;
    // Limbs and boss parts have not been checked for view yet. One that is out of view ends the
    // search with nothing.
    if (part && part->IsActive()) return IsInView(*part) ? part : nullptr;
  }
  return nullptr;
}

}  // namespace PetTargets
