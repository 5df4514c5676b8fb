/*
 * Shows a copy of a template as a card that outlasts scene changes. The buttons and the back key
 * all end in Close. That destroys the card and tells onClosed, which the caller sets after Show.
 */
#include "runtime/platform/StandInCard.h"

#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/input/Input.h"
#include "runtime/object/Scene.h"

Ref<StandInCard> StandInCard::Show(const std::string& name) {
  Ref<SceneObject> source = Content::LoadTemplate("StandIns/" + name);
  if (!source) return nullptr;
  Ref<SceneObject> card = Copy(source);
  Scenes::Keep(card);
  return card->Get<StandInCard>();
}

void StandInCard::OnCreated() {
  if (accept) {
    accept->clicked.Add(this, &StandInCard::Accept);
    Input::backPressed.Add(this, &StandInCard::AnswerBack);
  }
  if (refuse) refuse->clicked.Add(this, &StandInCard::Refuse);
  if (countdown) StartRoutine(CountDown());
}

// The key is the card's alone: what lies below must not close unseen.
void StandInCard::AnswerBack() {
  if (!Input::TakeBack()) return;
  // Without a refuse button the back key accepts, but not while the countdown hides the accept
  // button.
  if (refuse)
    Refuse();
  else if (accept->object.IsActive())
    Accept();
}

Routine StandInCard::CountDown() {
  accept->object.SetActive(false);
  // With no seconds to wait the loop is skipped, and the card can be accepted at once.
  for (int left = secondsToWait; left > 0; left--) {
    countdown->text = std::to_string(left);
    co_await RealSeconds(1);
  }
  countdown->object.SetActive(false);
  accept->object.SetActive(true);
}

void StandInCard::Close(bool accepted) {
  Destroy(Ref<SceneObject>(object));
  // Emptied before it is called, so a second close tells nobody.
  if (auto tell = std::exchange(onClosed, nullptr)) tell(accepted);
}
