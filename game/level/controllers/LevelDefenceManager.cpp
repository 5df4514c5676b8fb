/*
 * Fills the defence slots when a level starts, moves the defences when a tower appears and
 * rebuilds them on request. The same objects stand in this manager's list and in that of
 * InfoGameplayController, so adding or removing one must touch both. Prefabs come from the
 * player's stock or, when a bonus level overrides the settings, from that level's data.
 */
#include "game/level/controllers/LevelDefenceManager.h"

#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/level/LevelView.h"
#include "game/player/tower/Tower.h"

namespace Logic::Global {

void LevelDefenceManager::OnEnabled() {
  EventManager::continueLevel.Add(this, &Self::ContinueGame);
  Towers::Tower::PlayerTowerSpawned.Add(this, &Self::ClearTower);
}

void LevelDefenceManager::OnDisabled() {
  EventManager::continueLevel.Remove(this, &Self::ContinueGame);
  Towers::Tower::PlayerTowerSpawned.Remove(this, &Self::ClearTower);
  // Another manager may have registered itself meanwhile; only the one still registered clears the
  // reference.
  if (instance.Get() == this) instance = nullptr;
}

// Only appends, so the list must be empty beforehand.
void LevelDefenceManager::InitializeDefences() {
  Ref<GroundDefenceManager> stock = GroundDefenceManager::instance;
  if (!stock) return;
  for (int slot = 0; slot < std::ssize(defencePositions); slot++) {
    if (!InitController::UseBonusLevelOverridedSettings())
      groundDefences.push_back(Place(slot, stock->GetDefencePrefabFromSlot(slot)));
    else if (auto data = EntryOr(InitController::instance->LoadBonusLevelData()->selectedGroundDefences, slot, nullptr))
      groundDefences.push_back(Place(slot, stock->GetPrefabFromResource(data->GetDefencePrefabPath())));
  }
}

Ref<Defence::GroundDefenceBase> LevelDefenceManager::Place(int slot, Ref<SceneObject> prefab) {
  if (!prefab) return nullptr;
  Ref<Defence::GroundDefenceBase> defence = Copy(prefab, PlaceOf(slot), {})->Get<Defence::GroundDefenceBase>();
  defence->SpawnDefence(slot);
  InfoGameplayController::instance->groundDefences.push_back(defence);
  return defence;
}

// Before a tower with a bay, and before any on a tablet, the first places lie within the walls, where no enemy comes.
// There the row begins at the tower's front, and is closer, since those who stop at its end must still be in view.
Vector2 LevelDefenceManager::PlaceOf(int slot) {
  constexpr float height = 0.04f, halfDefence = 2.3f, closest = 2.2f;
  constexpr int steps = static_cast<int>(defencePositions.size()) - 1;
  Vector2 place = LevelView::ToGround({defencePositions[slot], height});
  Ref<Towers::Tower> tower = InfoGameplayController::instance->playerTower;
  if (!tower || !tower->front) return place;
  float first = tower->front->Position().x + halfDefence;
  // The places run from left to right, so if the first one clears the tower's front, the others do
  // too.
  if (LevelView::ToWorld({defencePositions.front(), height}).x >= first) return place;
  // Three steps of at least 2.2 make the row 6.6 long or more. With first at 10 and the usual last
  // place at 15, last becomes 16.6 and the slots stand at 10, 12.2, 14.4 and 16.6. With the usual
  // last place at 22, they stand 4 apart.
  float last = std::max(LevelView::ToWorld({defencePositions.back(), height}).x, first + steps * closest);
  return {std::lerp(first, last, slot / static_cast<float>(steps)), place.y};
}

// The tower comes after the defences, and an offer may bring another one.
void LevelDefenceManager::ClearTower() {
  // Asks the defence for its slot, because its position in a bonus level's list may differ from
  // it.
  for (const auto& defence : groundDefences)
    if (defence) defence->transform.SetPosition(PlaceOf(defence->SlotIndex()));
}

void LevelDefenceManager::PlaceNewDefences() {
  // The loop below takes the list index for the slot, which holds only where empty slots keep
  // their entries.
  if (InitController::UseBonusLevelOverridedSettings()) return;
  for (int slot = 0; slot < std::ssize(groundDefences); slot++)
    if (!groundDefences[slot])
      groundDefences[slot] = Place(slot, GroundDefenceManager::instance->GetDefencePrefabFromSlot(slot));
}

void LevelDefenceManager::RevertPlayerDefences() {
  // The exchange empties the member at once, so InitializeDefences starts from a clear list. Each
  // defence leaves the shared list before it is destroyed, so that no dead entry stays there.
  for (const auto& defence : std::exchange(groundDefences, {})) {
    if (!defence) continue;
    std::erase(InfoGameplayController::instance->groundDefences, defence);
    Destroy(Ref<SceneObject>(defence->object));
  }
  InitializeDefences();
}

void LevelDefenceManager::ContinueGame() {
  for (const auto& defence : groundDefences)
    if (defence) defence->OnGameContinue();
}

}  // namespace Logic::Global
