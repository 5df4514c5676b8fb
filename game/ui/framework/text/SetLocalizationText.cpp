/*
 * Writes the localized text of a key into the Text or TextRenderer on the same object. From
 * OnEnabled to OnDisabled the component listens to languageChange, so SetText runs again with each
 * new language. Filling and clearing both go through Lettering, which picks the target.
 */
#include "game/ui/framework/text/SetLocalizationText.h"

#include "game/core/events/EventManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/text/TextRenderer.h"

Ref<Text> SetLocalizationText::LocalizationText() const { return Get<Text>(); }

void SetLocalizationText::OnEnabled() {
  EventManager::languageChange.Add(this, &SetLocalizationText::SetText);
  // With updateOnEnable off, only blank lettering is filled here. Turning it on also catches a
  // language change missed while disabled.
  if ((updateOnEnable || IsBlank()) && LocalizationManager::IsInitialized()) SetText();
}

// What is switched on within a frame is drawn before it starts.
bool SetLocalizationText::IsBlank() const {
  bool hasKey = localizationKey != LocalizationKey::None || !std::string(stringLocalizationKey).empty();
  // The component check must come before Lettering(), which would warn and return the null
  // dereferenced here.
  return hasKey && !dynamicSetup && (Get<Text>() || Get<TextRenderer>()) && Lettering()->empty();
}

void SetLocalizationText::OnStart() {
  if (!dynamicSetup) SetText();
}

void SetLocalizationText::OnDisabled() { EventManager::languageChange.Remove(this, &SetLocalizationText::SetText); }

void SetLocalizationText::SetText() {
  std::string* lettering = Lettering();
  if (!lettering) return;
  std::string key = stringLocalizationKey;
  if (localizationKey != LocalizationKey::None) key = ToText(localizationKey);
  // Returning before the assignment leaves the old lettering in place.
  if (key.empty()) return GameMessages::Warn("Can't get localization id from " + Name());
  *lettering = isColored ? LocalizationManager::GetColoredTextByKey(key) : LocalizationManager::GetTextByKey(key);
}

void SetLocalizationText::SetLocalizationDynamic(const std::string& key) {
  if (key.empty()) return GameMessages::Warn("Cannot set translate for " + Name());
  stringLocalizationKey = key;
  SetText();
}

void SetLocalizationText::ClearText() {
  // The key is kept, so the next language change fills the text again.
  if (std::string* lettering = Lettering()) lettering->clear();
}

std::string* SetLocalizationText::Lettering() const {
  if (Ref<Text> label = LocalizationText()) return &label->text;
  if (Ref<TextRenderer> sign = Get<TextRenderer>()) return &sign->text;
  GameMessages::Warn("Can't get text component in " + Name());
  return nullptr;
}
