/*
 * Keeps what the slots share: one flag for coins in flight and one slot waiting for its advert.
 * Slots come in through the public methods, and both ways of earning a reward meet in the private
 * Pay.
 */
#pragma once
#include "game/data/records/SpriteSheet.h"
#include "game/ui/framework/windows/AWindowBase.h"

namespace Model {
enum class CurrencyType : int;
}
class AchievementData;
class Sprite;
class Text;

namespace UICanvas::Window {
class UIAchievementsDoubleItem;
class UIAchievementsSlot;
class UIAchievementsWindowInfo;

// All achievements, two to a row. Their rewards are taken here, and doubled for an advert, one at a time.
class UIAchievementsWindow : public AWindowBase {
 public:
  // Set in OnCreated and cleared in OnDestroyed.
  static inline Ref<UIAchievementsWindow> instance;

  Ref<Transform> listParent, rowsHolder;
  Ref<UIAchievementsDoubleItem> rowTemplate;
  Ref<UIAchievementsWindowInfo> infoWindow;
  Ref<Image> gotAchievementsProgressBar;
  Ref<Text> gotAchievementsProgressLabel;
  std::string iconsAtlas;
  FIELDS(UIAchievementsWindow, AWindowBase, listParent, rowsHolder, rowTemplate, infoWindow, gotAchievementsProgressBar,
         gotAchievementsProgressLabel, iconsAtlas)

  bool CoinsBeingRecieved() const { return coinsBeingRecieved; }
  Ref<Sprite> GetIcon(const AchievementData& achievement) const;
  // The position is where the coins set out. A call during an earlier coin effect does nothing.
  void RecieveReward(const AchievementData& achievement, Vector2 startPos);
  void RequestDoubling(Ref<UIAchievementsSlot> caller);
  void RewardVideoCallback();
  void OnButtonClickCloseWindow() override;

  void OnCreated() override;
  void OnStart() override;
  void OnDestroyed() override;

 protected:
  // Going back takes the same path as the close button, so it too closes an open info panel first.
  void InternalBack() override { OnButtonClickCloseWindow(); }

 private:
  using Achievements = std::vector<Ref<AchievementData>>;

  Routine Open(Achievements all);
  void LoadList(const Achievements& all);
  void Pay(const AchievementData& achievement, Vector2 startPos, bool isDoubling);
  static void Grant(const AchievementData& achievement, bool isDoubling);
  Routine CoinsEffect(Model::CurrencyType currency, int coinToAdd, Vector2 rewardStartPos);

  // Raised by Pay and lowered at the end of CoinsEffect.
  bool coinsBeingRecieved = false;
  // Set when a slot asks for doubling and emptied by RewardVideoCallback, so a second callback for
  // the same request finds nothing to pay.
  Ref<UIAchievementsSlot> rewardedAdsCaller;
};
}  // namespace UICanvas::Window
