/*
 * Declares the chest window shown with free and advert offers. A caller runs one Initialize before
 * opening, may listen to Granted, and leaves the rest to the buttons. The two longer ways in, by
 * prizes and by pack, remember what to grant and end in the third, which prepares the display. The
 * private state is never reset, so each chest needs a new window.
 */
#pragma once
#include "game/core/caching/ResourcesPath.h"
#include "game/economy/chests/ShopButtonOverlay.h"
#include "game/economy/display/RewardData.h"
#include "game/economy/rewards/GamePrizeUniqueItemsContainer.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/time/Tween.h"

class CanvasGroup;
class RewardCards;
class UIButton;
namespace Logic::Global::GameEvents {
class PresentRewardModel;
class UIPresentBox;
}  // namespace Logic::Global::GameEvents

namespace UI::Windows {

// The chest after a win. It opens once, free or for an advert, and a free one may be doubled once for an advert.
// What it holds is granted before anything moves.
class UIRewardChestWithAdWindow : public AAutoOpenWindow {
 public:
  using ChestPath = ResourcesPath<SceneObject>;
  using Presents = std::vector<Ref<Logic::Global::GameEvents::PresentRewardModel>>;
  struct ChestHandlers {
    ChestPath lootBoxLevel, eventBox;
    RECORD(lootBoxLevel, eventBox)
  };

  // The music stays at 0.3 while the chest waits, drops to 0.1 when it opens or is refused, and
  // returns to 1 in ForceCloseWindow.
  static constexpr float IdleMusicVolume = 0.3f, DuringSfxMusicVolume = 0.1f;
  // Set in OnCreated, so the window created last takes the place.
  static inline Ref<UIRewardChestWithAdWindow> Instance;

  // Fires once, in OpenChest, and not again for doubling.
  Event<> Granted;  // what it holds is the player's

  bool isFadeMusic = false;
  Ref<RewardCards> cards;
  Ref<Transform> chestHolder;
  ChestHandlers chestPrefabs;
  Ref<UIButton> watchAdForOpenButton, dismissOpenButton, freeOpenButton, watchAdForDoublingButton,
      dismissDoublingButton, closeWindowButton;
  Ref<CanvasGroup> doubleButtonCanvasGroup, dismissDoubleButtonCanvasGroup;
  FIELDS(UIRewardChestWithAdWindow, AAutoOpenWindow, isFadeMusic, cards, chestHolder, chestPrefabs,
         watchAdForOpenButton, dismissOpenButton, freeOpenButton, watchAdForDoublingButton, dismissDoublingButton,
         closeWindowButton, doubleButtonCanvasGroup, dismissDoubleButtonCanvasGroup)

  const ChestHandlers& ChestPrefabs() const { return chestPrefabs; }

  // One of them, before it opens.
  void Initialize(const GamePrizeUniqueItemsContainer& prizes, const ChestPath& chestPrefab, bool isFree, bool doubles);
  void Initialize(int packId, const Presents& models, const ChestPath& chestPrefab, bool isFree, bool doubles);
  // Called on its own, it shows the rewards but stores nothing to grant, so the caller has to
  // grant them.
  void Initialize(const std::vector<RewardData>& rewardsData, const ChestPath& chestPrefab, bool isFree, bool doubles);

  void OnFreeOpenButtonClicked();
  void OnWatchAdForOpenButtonClicked();
  void OnDismissOpenButtonClicked();
  void OnWatchAdForDoublingButtonClicked();
  void OnDismissDoublingButtonClicked();
  void OnCloseWindowButtonClicked();
  void OnClickOnPanel();

  void OpenChest();
  void DoubleRewards();
  void CloseWindow();
  // Does the final steps at once, without the wait and the flights of CloseWindow.
  void ForceCloseWindow();
  void DoFlyingAnimations();
  void SetupButtons();
  void HideAllButtons();
  void SetMusicFade(float volume, float duration);
  // An advert that loads late brings up the button for the offer still open.
  void OnAdLoaded() { SetupButtons(); }

  OPERATIONS(AAutoOpenWindow, OnClickOnPanel, CloseWindow)

  void OnCreated() override;
  void OnDestroyed() override;

 protected:
  bool PauseGameWhenOpen() const override { return false; }
  // Back is ignored, so the player has to answer with a button.
  void InternalBack() override {}

 private:
  // What the player is being asked.
  enum class Offer { Nothing, Opening, Doubling };

  void RevealChest(IWindow&);
  void CreateShopButton() { shopButtonOverlay.Open(this, false); }
  void CloseOverlay(IWindow&) { shopButtonOverlay.Close(); }
  std::function<Ref<UIOverlayShopButton>()> ShopButtonProvider();
  void OnWindowShowed();
  void OpenSoon();
  void OnCardsDealt();
  bool Answer(Offer answered, const std::string& buttonName);
  // The last argument is the step to run if the reward arrives while the offer is still open.
  void WatchAd(Offer answered, const std::string& buttonName, void (UIRewardChestWithAdWindow::*reward)());
  void GrantPrizes();
  void GrantPresents();
  void ShowDismissDoubling();
  Tween FadeIn(Ref<CanvasGroup> group);

  ShopButtonOverlay shopButtonOverlay;
  Ref<Logic::Global::GameEvents::UIPresentBox> chest;
  // Nothing also covers the animations and the final wait for the close button.
  Offer offer = Offer::Nothing;
  // One-way latches: each guards a step that must not run twice.
  bool isClosing = false, isChestOpened = false, isRewardDoubled = false;
  GamePrizeUniqueItemsContainer container;
  // Empty unless the chest was made from a pack; rewardPackId has a meaning only along with it.
  std::optional<Presents> rewardsModels;
  int rewardPackId = 0;
  bool isFreeChest = false, canBeDoubled = false;
  // Kept so that HideAllButtons can stop them and a repeated fade can replace the last.
  Tween doubleDismissDelay, doubleDismissFade, doubleFade;
  RewardSoundEffect soundEffect;
};

}  // namespace UI::Windows
