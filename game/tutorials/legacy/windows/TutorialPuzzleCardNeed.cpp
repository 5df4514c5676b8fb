/*
 * Shows an attention marker and a copy of the card counter over the dimmed puzzle screen, and
 * removes both as the window starts to close. ShowCards runs once the window is open and leaves
 * the copy to a routine that waits one frame. The counter is found through
 * TutorialOwlCardsTarget::Current; without one, only the marker appears.
 */
#include "game/tutorials/legacy/windows/TutorialBase.h"
#include "game/tutorials/legacy/windows/TutorialOwlCardsTarget.h"
#include "game/ui/framework/windows/IWindow.h"
#include "game/ui/framework/windows/sorting/WindowSortingGroup.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/object/SceneObject.h"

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
  Routine CopyCards();
  void HideCards(UIWindowManager::IWindow&);

  Ref<SceneObject> attentionObject, cardsCopy;
};

void TutorialPuzzleCardNeed::OnButtonClickHideWindow() {
  ClickSoundPlay();
  // Hides a little faster than the fade: 0.45 seconds with the default of 0.5.
  Complete(0.9f * fadeDuration);
}

void TutorialPuzzleCardNeed::OnCreated() {
  TutorialBase::OnCreated();
  Opened.Add(this, &TutorialPuzzleCardNeed::ShowCards);
  Closing.Add(this, &TutorialPuzzleCardNeed::HideCards);
}

void TutorialPuzzleCardNeed::ShowCards(UIWindowManager::IWindow&) {
  // Near the upper right corner, as viewport points run from 0 to 1. The result is null if there
  // is no template or camera.
  attentionObject = DrawAttention(attentionTemplate, {0.9f, 0.9f}, sizeAttentionObject);
  StartRoutine(CopyCards());
}

Routine TutorialPuzzleCardNeed::CopyCards() {
  co_await NextFrame();  // the panel has no size before, which the copy would take over
  Ref<TutorialOwlCardsTarget> cards = TutorialOwlCardsTarget::Current;
  if (!cards) co_return;
  cardsCopy = Copy(Ref<SceneObject>(cards->object), cards->transform.Parent());
  // Moved under the window's first child, which must therefore exist in the template.
  cardsCopy->transform.SetParent(transform.Child(0));
  if (!cardsCopy->Get<CanvasGroup>()) cardsCopy->Add<CanvasGroup>();
  // The copy is only for show and lets touches through to what lies beneath.
  cardsCopy->Get<CanvasGroup>()->blocksTouches = false;
  if (!cardsCopy->Get<WindowSortingGroup>()) cardsCopy->Add<WindowSortingGroup>();
}

void TutorialPuzzleCardNeed::HideCards(UIWindowManager::IWindow&) {
  Destroy(attentionObject);
  Destroy(cardsCopy);
}
