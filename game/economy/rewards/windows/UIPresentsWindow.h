/*
 * Declares a window that shows rewards coming out of a box. The caller picks a box, for which
 * chestPrefabs offers paths, and passes it with the rewards to Initialize; the private steps then
 * follow from the window's own Opening and Closed events.
 */
#pragma once
#include "game/core/caching/ResourcesPath.h"
#include "game/economy/chests/ShopButtonOverlay.h"
#include "game/economy/display/RewardData.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Button;
class RewardCards;

namespace Logic::Global::GameEvents {

class UIPresentBox;

// Opens a present before the player's eyes. It only shows: whoever opens it has granted the rewards.
class UIPresentsWindow : public AAutoOpenWindow {
 public:
  struct ChestHandlers {
    ResourcesPath<SceneObject> Box, BoxGreen, BoxPurple, BoxYellow, Chest, LootBoxSimple, LootBoxPremium, FortuneWheel,
        VIP;
    RECORD(Box, BoxGreen, BoxPurple, BoxYellow, Chest, LootBoxSimple, LootBoxPremium, FortuneWheel, VIP)
  };

  Ref<Button> closeButton;
  // While this is false, SetMusicFade does nothing, so neither the fade out nor the fade back
  // touches the music.
  bool isFadeMusic = false;
  Ref<RewardCards> cards;
  Ref<Transform> chestHolder;
  ChestHandlers chestPrefabs;
  FIELDS(UIPresentsWindow, AAutoOpenWindow, closeButton, isFadeMusic, cards, chestHolder, chestPrefabs)

  // Before it opens.
  void Initialize(const std::vector<RewardData>& rewardsData, const ResourcesPath<SceneObject>& box,
                  bool withShopButton);
  // Can be null, for instance when Initialize was told to go without the shop button.
  Ref<UIOverlayShopButton> ShopButtonOverlay() const { return shopButtonOverlay.Window(); }

  void OnClickOnPanel();
  void CloseWindow();
  void SetMusicFade(float volume, float duration);
  OPERATIONS(AAutoOpenWindow, OnClickOnPanel, CloseWindow)

 protected:
  bool PauseGameWhenOpen() const override { return false; }
  void InternalBack() override;

 private:
  void OpenBox(IWindow&);
  void DealCards();
  void CloseOverlay(IWindow&) { shopButtonOverlay.Close(); }

  ::ShopButtonOverlay shopButtonOverlay;
  // Null until Initialize.
  Ref<UIPresentBox> chest;
  // isClosing is never set back, so one window closes once.
  bool isClosing = false, showShopButton = false;
  // Chosen from the rewards in Initialize, then given to both the start and the end of the
  // flights.
  RewardSoundEffect soundEffect;
};

}  // namespace Logic::Global::GameEvents
