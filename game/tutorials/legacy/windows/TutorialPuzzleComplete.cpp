#include "game/tutorials/legacy/windows/TutorialPuzzleComplete.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"

void TutorialPuzzleComplete::OnButtonClickHideWindow() {
  ClickSoundPlay();
  Destroy(attentionObject);
  Complete(0.9f * fadeDuration);
  EventManager::TriggerEvent(GameEventType::ON_PUZZLE_COMPLETED_WINDOW_CLOSED);
}

void TutorialPuzzleComplete::OnStart() {
  TutorialBase::OnStart();
  attentionObject = DrawAttention(attentionTemplate, {0.35f, 0.1f}, sizeAttentionObject);
  SetHighlightObject();
}
