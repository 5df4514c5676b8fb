#pragma once
#include "game/core/text/LocalizationKey.h"
#include "game/core/text/TextKey.h"
#include "runtime/object/Component.h"

class Text;

// Fills its object's lettering with the text of a key, and again in each new language.
class SetLocalizationText : public Component {
 public:
  LocalizationKey localizationKey = LocalizationKey::None;  // when set, it holds over the other
  TextKey stringLocalizationKey;
  bool dynamicSetup = false;  // it waits for SetLocalizationDynamic
  bool isColored = false;
  bool updateOnEnable = false;
  FIELDS(SetLocalizationText, Component, localizationKey, stringLocalizationKey, dynamicSetup, isColored,
         updateOnEnable)

  Ref<Text> LocalizationText() const;
  void SetText();
  void SetLocalizationDynamic(const std::string& key);
  void ClearText();
  OPERATIONS(Component, SetText, SetLocalizationDynamic, ClearText)

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  bool IsBlank() const;
  std::string* Lettering() const;  // of the interface or of the world; null, with a warning, when there is none
};
