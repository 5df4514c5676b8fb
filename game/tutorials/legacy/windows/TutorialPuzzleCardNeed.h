#pragma once
#include "game/tutorials/legacy/windows/TutorialBase.h"
#include "runtime/object/SceneObject.h"

namespace UIWindowManager {
class IWindow;
}

// Says that cards are missing, with a bright copy of their counter.
class TutorialPuzzleCardNeed : public TutorialBase {
 public:
  Ref<SceneObject> attentionTemplate;
  float sizeAttentionObject = 1;
  FIELDS(TutorialPuzzleCardNeed, TutorialBase, attentionTemplate, sizeAttentionObject)

  void OnButtonClickHideWindow() override;
  void OnCreated() override;

 private:
  void ShowCards(UIWindowManager::IWindow&);
  void HideCards(UIWindowManager::IWindow&);

  Ref<SceneObject> attentionObject, cardsCopy;
};
