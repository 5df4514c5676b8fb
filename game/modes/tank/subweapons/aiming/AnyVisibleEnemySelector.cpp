/*
 * Picks the target that a weapon's later states aim at. Entering the state drops the old target
 * and starts a routine that scans the living enemies until one offers a part to shoot at, and only
 * then ends the state. Scan goes through the enemies, TryUnit picks candidate parts by the kind of
 * unit, and TryPart keeps a candidate only if it is active and in view. All of them pass their
 * result on through target.
 */
#include "game/modes/tank/subweapons/aiming/AnyVisibleEnemySelector.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/BossPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/helper/Helper.h"
#include "game/enemies/bosses/stages/BossFiveStages.h"
#include "game/enemies/bosses/stages/BossStage.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "runtime/graphics/Camera.h"

namespace AutomaticWeapons {

// A target whose object is gone reads as the origin.
bool AnyVisibleEnemySelector::IsFound() const { return target && target->Position().Length() >= 1e-5f; }

void AnyVisibleEnemySelector::OnEntering() {
  target.reset();
  SearchTarget();
}

void AnyVisibleEnemySelector::SearchTarget() {
  // Ends a search still under way, so that two routines can't both end the state.
  searching.Stop();
  searching = Host()->StartRoutine(Search());
}

Routine AnyVisibleEnemySelector::Search() {
  while (true) {
    // Tested before each scan, so a paused weapon takes no new target; the first scan otherwise
    // runs without delay.
    co_await While([this] { return isPaused; });
    if (Scan()) break;
    co_await Seconds(1);
  }
  // Reached only with a target, so a weapon with nobody in view stays in this state.
  InternalExit();
}

bool AnyVisibleEnemySelector::Scan() {
  if (!InfoGameplayController::instance || InfoGameplayController::instance->enemys.empty()) return false;
  auto source = std::make_shared<TargetDeactivationTokenSource>();
  // Shuffled for each scan, so the choice doesn't always fall on the enemy that comes first in the
  // list.
  for (const Ref<EnemyWeaponController>& enemy : Helper::ShuffleArray(InfoGameplayController::instance->enemys)) {
    if (!enemy || !enemy->weapon) continue;
    TryUnit(*enemy->weapon, source->Token());
    if (!IsFound()) continue;
    // The token was handed out before it was known which unit would serve. The predicate is filled
    // in now, and ties the target's life to the whole unit, not just to the chosen part.
    source->LazyDeactivationPredicate = [unit = enemy->weapon] { return !unit || unit->IsDestroyed(); };
    return true;
  }
  return false;
}

void AnyVisibleEnemySelector::TryUnit(Logic::Weapon::WeaponGeneric& unit, const TargetDeactivationToken& token) {
  // Tested before the general cases, so this boss is always aimed at by the first main part of its
  // first stage. That target skips the view test and carries no deactivation token.
  if (auto* boss = dynamic_cast<Logic::Weapon::BossFiveStages*>(&unit)) {
    target.emplace(boss->bossStagesList.at(0)->stageMainParts.at(0)->GO(), TargetDeactivationToken::None());
  } else if (!unit.weaponParts.empty()) {
    for (const Ref<WeaponPart>& part : unit.weaponParts)
      if (part && !IsFound()) TryPart(part->object, token);
  } else if (auto* crew = dynamic_cast<ICharacterInWeapon*>(&unit)) {
    for (const auto& stickman : crew->GetAllCharacters()) {
      // A character without parts is passed over, since a random limb is drawn from the list next.
      if (!stickman || stickman->partList.empty()) continue;
      int limb = Random::Shared().Range(0, static_cast<int>(stickman->partList.size()));
      TryPart(stickman->partList[limb]->object, token);
    }
  }
}

void AnyVisibleEnemySelector::TryPart(SceneObject& part, const TargetDeactivationToken& token) {
  // Set first because the view and activity tests read the target itself; a candidate that fails
  // is cleared again, so IsFound tells the callers how it went.
  target.emplace(Ref<SceneObject>(part), token);
  if (!IsTargetInsideCameraView(target->Position()) || !target->IsActive()) target.reset();
}

// A camera that looks from behind has its corners the other way round.
bool AnyVisibleEnemySelector::IsTargetInsideCameraView(Vector2 point) {
  Vector2 lower = Camera::Main()->ViewportToWorld({0, 0}), upper = Camera::Main()->ViewportToWorld({1, 1});
  // With a lower corner at x = 10 and an upper one at x = -10, this gives left = -10 and right =
  // 10. Points on the edge count as inside.
  auto [left, right] = std::minmax(lower.x, upper.x);
  return point.x >= left && point.x <= right && point.y >= lower.y && point.y <= upper.y;
}

}  // namespace AutomaticWeapons
