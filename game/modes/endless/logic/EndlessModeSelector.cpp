/*
 * Activates one of the two endless logics found below its object and hands it to the projectile
 * control. The chosen type outlives the scene, so that a restarted run keeps its mode.
 */
#include "game/modes/endless/logic/EndlessModeSelector.h"

#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/level/LevelProjectileControll.h"
#include "game/modes/endless/logic/EndlessModeController.h"

using Logic::Global::EndlessModeController;
using Logic::Global::SingleLevelLogic;

void EndlessModeSelector::OnCreated() {
  newMode = object.GetBelow<EndlessModeController>(Inactive::Include);
  // The new controller is a SingleLevelLogic too, so it has to be skipped in the search for the
  // old one.
  for (const Ref<SingleLevelLogic>& logic : object.GetAllBelow<SingleLevelLogic>(Inactive::Include))
    if (!oldMode && logic != newMode) oldMode = logic;
  SelectCurrentMode()->object.SetActive(true);
  projectileLogic->levelLogic = SelectCurrentMode();
}

// The choice holds for as many runs as follow one another.
void EndlessModeSelector::OnDestroyed() {
  if (LoadingScreen::instance && LoadingScreen::instance->SceneName() != ToText(SceneIndex::SingleScene))
    typeLeft = std::exchange(type, ABEndlessModeTestType::New);
}
