/*
 * Puts a finger over the sign-in window a moment after ShowAuthorizationTips is called. A tap on
 * one of the listed buttons or the closing of the window removes it, and in between OnFrame keeps
 * it visible only while that window is on top.
 */
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/time/Tween.h"

// Points a finger at the buttons of the sign-in window that it stands on.
class UIAuthorizationTutorial : public Component {
 public:
  Ref<Transform> fingerTransform;
  std::vector<Ref<UIButton>> interactButtons;
  FIELDS(UIAuthorizationTutorial, Component, fingerTransform, interactButtons)

  void ShowAuthorizationTips();
  void CloseTutorial();
  OPERATIONS(Component, ShowAuthorizationTips)

  void OnCreated() override;
  void OnFrame() override;

 private:
  void RemoveFinger();

  Ref<SceneObject> tutorialFinger;
  Ref<AWindowBase> window;
};

void UIAuthorizationTutorial::OnCreated() {
  // The window must be on the same object as this component, as it is used without a null test.
  window = Get<AWindowBase>();
  window->Closing.Add(Ref(this), [this](IWindow&) { RemoveFinger(); });
}

void UIAuthorizationTutorial::OnFrame() {
  // The finger is hidden and not destroyed, so it returns once the covering window has gone.
  if (tutorialFinger) tutorialFinger->SetActive(window->IsTopmostWindow());
}

void UIAuthorizationTutorial::ShowAuthorizationTips() {
  for (Ref<UIButton> button : interactButtons)
    if (button) button->onButtonClick.Add(this, &UIAuthorizationTutorial::CloseTutorial);
  CallAfter(0.85f, Clock::Game, this, [this] {
    TutorialManager::Instance().TutorialRequest("ShowAuthorizationTips");
    // Clears the finger of an earlier call, so that repeated calls don't leave two.
    RemoveFinger();
    tutorialFinger =
        Copy(Content::LoadTemplate("Prefabs/Tutorials/FingerTutotialShop"), fingerTransform->Position(), {});
    tutorialFinger->transform.SetLocalScale({0.5f, 0.5f, 0.5f});
    for (Ref<SpriteRenderer> part : tutorialFinger->GetAllBelow<SpriteRenderer>())
      part->sortingLayer = "Comics";  // over the window
  });
}

void UIAuthorizationTutorial::CloseTutorial() {
  // Must come before RemoveFinger, because it reports whether a finger was there at the tap.
  TutorialManager::Instance().TutorialClicked("ShowAuthorizationTips", bool(tutorialFinger));
  RemoveFinger();
}

void UIAuthorizationTutorial::RemoveFinger() {
  if (tutorialFinger) Destroy(tutorialFinger);
}
