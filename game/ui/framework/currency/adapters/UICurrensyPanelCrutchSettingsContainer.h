#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/graphics/Sprite.h"

namespace UI::CurrencyPanelsCrutch {

// Knows the icons whose rectangles are not as large as they look, for whoever measures a counter.
class UICurrensyPanelCrutchSettingsContainer : public Singleton<UICurrensyPanelCrutchSettingsContainer> {
 public:
  struct CrutchSettings {
    Ref<Sprite> legacyCoinsSprite;
    std::vector<Ref<Sprite>> overrideSizeForIcons;
    Vector2 overrideSizeForIcon{66.31586f, 87.1981f};
    bool isEnabled = true;
    RECORD(legacyCoinsSprite, overrideSizeForIcons, overrideSizeForIcon, isEnabled)

    bool NeedOverrideSizeForIcon(Ref<Sprite> sprite) const {
      return std::ranges::count(overrideSizeForIcons, sprite) > 0;
    }
  };
  CrutchSettings settings;
  FIELDS(UICurrensyPanelCrutchSettingsContainer, Singleton, settings)

  static CrutchSettings& Settings() { return Instance().settings; }
};

}  // namespace UI::CurrencyPanelsCrutch
