#pragma once
#include "game/tutorials/legacy/windows/TutorialBase.h"
#include "runtime/object/SceneObject.h"

// Says that the finished picture has opened a level.
class TutorialPuzzleComplete : public TutorialBase {
 public:
  Ref<SceneObject> attentionTemplate;
  float sizeAttentionObject = 1;
  FIELDS(TutorialPuzzleComplete, TutorialBase, attentionTemplate, sizeAttentionObject)

  void OnButtonClickHideWindow() override;
  void OnStart() override;

 private:
  Ref<SceneObject> attentionObject;
};
