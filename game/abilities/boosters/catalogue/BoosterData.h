#pragma once
#include "game/abilities/boosters/catalogue/BoosterId.h"
#include "game/core/text/TextKey.h"
#include "game/data/records/CurrencyType.h"
#include "runtime/content/AssetName.h"
#include "runtime/object/SceneObject.h"

class Sprite;
enum class LevelType : int;

namespace Logic::Boosters {

namespace Implementations {
class ABooster;
}

// A booster as the player sees and buys it, and the template that does its work.
struct BoosterData {
  static inline bool AllowAnyLevelType = false;

  BoosterId id = BoosterId::Missing;
  Ref<Sprite> icon, iconGrayscale;  // selected, and not
  Ref<Sprite> iconTransparent;      // of the buy window
  Ref<Sprite> iconForProgress;
  TextKey nameKey, descriptionKey;
  int price = 1;
  TemplateIn<""> templatePath;
  RECORD(id, icon, iconGrayscale, iconTransparent, iconForProgress, nameKey, descriptionKey, price, templatePath)

  static bool IsAvailableOn(LevelType type);
  ::Model::CurrencyType Currency() const { return ::Model::CurrencyType::Jewel; }
  Ref<Implementations::ABooster> Template() const;  // may be none
  std::string LocalizedName() const;
  std::string LocalizedDescription() const;  // with the figures of its template
};

}  // namespace Logic::Boosters
