#include "game/level/controllers/LevelDefenceManager.h"

#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/level/LevelView.h"

namespace Logic::Global {

void LevelDefenceManager::OnEnabled() { EventManager::continueLevel.Add(this, &Self::ContinueGame); }

void LevelDefenceManager::OnDisabled() {
  EventManager::continueLevel.Remove(this, &Self::ContinueGame);
  if (instance.Get() == this) instance = nullptr;
}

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
  Vector3 place = LevelView::ToGround({defencePositions[slot], 0.04f});
  Ref<Defence::GroundDefenceBase> defence = Copy(prefab, place, {})->Get<Defence::GroundDefenceBase>();
  defence->SpawnDefence(slot);
  InfoGameplayController::instance->groundDefences.push_back(defence);
  return defence;
}

void LevelDefenceManager::PlaceNewDefences() {
  if (InitController::UseBonusLevelOverridedSettings()) return;
  for (int slot = 0; slot < std::ssize(groundDefences); slot++)
    if (!groundDefences[slot])
      groundDefences[slot] = Place(slot, GroundDefenceManager::instance->GetDefencePrefabFromSlot(slot));
}

void LevelDefenceManager::RevertPlayerDefences() {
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
