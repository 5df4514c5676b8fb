#pragma once
#include "game/core/events/EventManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/text/TextKey.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/SceneObject.h"

// Least form: fills its object's lettering with the text of a key, and again in each new language.
class SetLocalizationText : public Component {
 public:
  TextKey stringLocalizationKey;
  FIELDS(SetLocalizationText, Component, stringLocalizationKey)

  void SetText() { Get<Text>()->text = LocalizationManager::GetColoredTextByKey(stringLocalizationKey); }

  void OnEnabled() override {
    EventManager::languageChange.Add(this, &SetLocalizationText::SetText);
    if (LocalizationManager::IsInitialized()) SetText();
  }
  void OnStart() override { SetText(); }
  void OnDisabled() override { EventManager::languageChange.Remove(this, &SetLocalizationText::SetText); }
};
