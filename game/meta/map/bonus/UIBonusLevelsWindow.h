#pragma once
#include "game/monetisation/adverts/MapBannerBreak.h"
#include "game/ui/framework/windows/AWindowBase.h"

class BonusLevelItem;
class Sprite;
namespace View {
class BonusLevelChest;
}

// The bonus levels of an island, in blocks of three that each lead to a chest.
class UIBonusLevelsWindow : public AWindowBase {
 public:
  static inline bool windowOpened = false;

  Ref<Sprite> starSprite, itemSprite;  // of a level that was won
  std::vector<Ref<BonusLevelItem>> items;
  std::vector<Ref<View::BonusLevelChest>> chests;
  std::vector<Ref<SceneObject>> bonusLocks;  // one for each block
  std::vector<Ref<SceneObject>> effectsWaitToWindowOpened;
  Vector2 fingerOffset{-4, 2};  // from the first level, in the world
  float fingerScale = 0.5f;
  FIELDS(UIBonusLevelsWindow, AWindowBase, starSprite, itemSprite, items, chests, bonusLocks, effectsWaitToWindowOpened,
         fingerOffset, fingerScale)

  void SetBonusLevelItem();
  void ShowTutorial();
  void ShopRedirect();

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  bool IsBlockDelivered(int block) const;
  void ShowChests();
  Routine RaiseFinger();
  void ShowEffects(bool areShown);
  void ShowEffectsAfter(float seconds, bool areShown);

  MapBannerBreak bannerBreak;
};
