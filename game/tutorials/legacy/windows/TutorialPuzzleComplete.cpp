#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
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

void TutorialPuzzleComplete::OnButtonClickHideWindow() {
  ClickSoundPlay();
  Destroy(attentionObject);
  Complete(0.9f * fadeDuration);
  EventManager::TriggerEvent(GameEventType::ON_PUZZLE_COMPLETED_WINDOW_CLOSED);
}

void TutorialPuzzleComplete::OnStart() {
  TutorialBase::OnStart();
  attentionObject = DrawAttention(attentionTemplate, {0.35f, 0.1f}, sizeAttentionObject);
  // The button stands in the screen's corner, which is further off the wider the screen is.
  for (const std::string& name : nameObjectForHighlight)
    if (Ref<SceneObject> button = SceneObject::FindInScenes(name); button && attentionObject)
      attentionObject->transform.SetPosition(button->transform.Position());
  SetHighlightObject();
}
