#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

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
