#include "game/meta/map/signin/UIAuthorizationTutorial.h"

#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/time/Tween.h"

void UIAuthorizationTutorial::OnCreated() {
  window = Get<AWindowBase>();
  window->Closing.Add(Ref(this), [this](IWindow&) { RemoveFinger(); });
}

void UIAuthorizationTutorial::OnFrame() {
  if (tutorialFinger) tutorialFinger->SetActive(window->IsTopmostWindow());
}

void UIAuthorizationTutorial::ShowAuthorizationTips() {
  for (Ref<UIButton> button : interactButtons)
    if (button) button->onButtonClick.Add(this, &UIAuthorizationTutorial::CloseTutorial);
  CallAfter(0.85f, Clock::Game, this, [this] {
    TutorialManager::Instance().TutorialRequest("ShowAuthorizationTips");
    RemoveFinger();
    tutorialFinger =
        Copy(Content::LoadTemplate("Prefabs/Tutorials/FingerTutotialShop"), fingerTransform->Position(), {});
    tutorialFinger->transform.SetLocalScale({0.5f, 0.5f, 0.5f});
    for (Ref<SpriteRenderer> part : tutorialFinger->GetAllBelow<SpriteRenderer>())
      part->sortingLayer = "Comics";  // over the window
  });
}

void UIAuthorizationTutorial::CloseTutorial() {
  TutorialManager::Instance().TutorialClicked("ShowAuthorizationTips", bool(tutorialFinger));
  RemoveFinger();
}

void UIAuthorizationTutorial::RemoveFinger() {
  if (tutorialFinger) Destroy(tutorialFinger);
}
