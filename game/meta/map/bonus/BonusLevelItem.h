#pragma once
#include "game/ui/framework/widgets/UIBase.h"

class Image;
class Sprite;
class Text;

// One bonus level in their window: chained until the island's stars are enough.
class BonusLevelItem : public UIBase {
 public:
  int levelIndex = 1;  // on its island, from 1
  Ref<SceneObject> chain, mark;
  Ref<Text> valueStarsText, levelNumberLabel;
  std::vector<Ref<Image>> stars;
  Ref<Image> itemBack;  // may be missing
  FIELDS(BonusLevelItem, UIBase, levelIndex, chain, mark, valueStarsText, levelNumberLabel, stars, itemBack)

  // Saved once that level has been begun.
  static std::string EnteredKey(int bonusIndex) { return "EnterInBonusLevel_" + std::to_string(bonusIndex); }

  int GetBonusLevelIndex() const;  // over all islands, from 0
  bool IsLocked() const { return isLocked; }
  void SetState(int valueStars, int starsNeed);
  void SetText(bool isStarsValueFill, int valueStars);
  void SetStars(Ref<Sprite> spriteStar, Ref<Sprite> itemSprite);
  void PartialSeasonBlock();
  void LoadBonusLevel();

  void OnButtonClickLoadBonusLevel();
  OPERATIONS(UIBase, OnButtonClickLoadBonusLevel)

  void OnCreated() override;

 private:
  void SetLocked(bool locked);
  Routine LockAnim();

  int valueStarsNeed = 0;
  bool isLocked = false;
  bool isAnimPlay = false;
};
