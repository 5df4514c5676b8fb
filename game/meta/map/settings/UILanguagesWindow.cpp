/*
 * Lets the player choose a language and marks the current one among the buttons. A tap stores the
 * choice at once, but the change itself is handed to a fake loading screen, which runs it later.
 * The language at opening is remembered, so that closing is reported only if it differs.
 */
#include "game/core/events/EventManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/ui/framework/widgets/FakeLoadingScreen.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/storage/Saved.h"

// The choice of language.
class UILanguagesWindow : public AWindowBase {
 public:
  std::vector<Ref<SceneObject>> languageBttns;  // named as their languages; child 1 is the tick, child 2 the caption
  FIELDS(UILanguagesWindow, AWindowBase, languageBttns)

  void SetLanguageState();
  void OnButtonClickLanguageName(const std::string& name);

  void OnCreated() override;

 protected:
  void InternalBack() override { HideWindow(false); }

 private:
  std::string originalLanguage;
};

void UILanguagesWindow::OnCreated() {
  AWindowBase::OnCreated();
  SetLanguageState();
  originalLanguage = LocalizationManager::GetLanguage();
  // The name is copied into the handler, because the loop's variable is gone by the time of a tap.
  for (const Ref<SceneObject>& button : languageBttns)
    button->Get<Button>()->clicked.Add(Ref(this), [this, name = button->Name()] { OnButtonClickLanguageName(name); });
  GameMessages::LanguageOpen();
  Closed.Add(Ref(this), [this](IWindow&) {
    if (LocalizationManager::GetLanguage() != originalLanguage) GameMessages::LanguageClose();
  });
}

void UILanguagesWindow::SetLanguageState() {
  // Every button is restyled, not just the chosen one, so the previous choice loses its tick,
  // colour and outline.
  for (const Ref<SceneObject>& button : languageBttns) {
    bool isChosen = button->Name() == LocalizationManager::GetLanguage();
    Ref<Transform> tick = button->transform.Child(1), caption = button->transform.Child(2);
    tick->object.SetActive(isChosen);
    TextStyle& style = caption->Get<Text>()->style;
    style.color = isChosen ? Color{0, 1, 0, 1} : Color{0, 0, 0, 1};
    style.outline = isChosen ? 0.09f : 0;
    button->Get<Image>()->color.a = isChosen ? 0.5f : 1;
  }
}

void UILanguagesWindow::OnButtonClickLanguageName(const std::string& name) {
  Saved::SetText("Language", name);
  // Written out before the change, so the choice is kept even if the game closes behind the
  // loading screen.
  Saved::Flush();
  auto change = [self = Ref(this), name] {
    // The language is set first, because the listeners and SetLanguageState read it. The window
    // may have closed meanwhile, hence the check on self; the change goes through regardless.
    LocalizationManager::SetLanguage(name);
    EventManager::languageChange();
    if (self) self->SetLanguageState();
  };
  WindowManager::CreateWindowImmediate(WindowHandler::FakeLoadingScreen, [change](FakeLoadingScreen& screen) {
    screen.Initialize(change, 0.4f, 0.4f, 0.3f);
  });
}
