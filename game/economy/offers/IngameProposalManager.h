#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Routine.h"

class NoAdsOfferData;

// Decides when the player is offered to buy the adverts away: at the start of certain levels, or after so many
// adverts, in three runs of the game at most.
class IngameProposalManager : public Component {
 public:
  static constexpr const char* NoadsOfferSaveString = "NoadsOffer";
  static constexpr const char* OrderedSaveString = "NoadsOfferOrdered";
  static constexpr const char* PrefsShownKey = "IngameProposalManager-PrefsShownKey-";
  static inline Ref<IngameProposalManager> instance;

  Ref<NoAdsOfferData> noAdsOffer;
  FIELDS(IngameProposalManager, Component, noAdsOffer)

  static bool CanProposeOnLevel(int level, const std::string& shownKey, bool& isDiscounted);
  static bool IsShown(const std::string& shownKey);
  static void SetShown(const std::string& shownKey);
  static bool NoadsOfferReadyToShow() { return instance && instance->isReadyToShow; }

  void InterShowed();
  // What the window reports
  void NoAdsOfferShowed();
  void NoAdsOfferClosed() { isReadyToShow = false; }
  void NoAdsOfferOrdered();  // the store may deliver when the window has long gone, even in a later run
  void NoAdsOfferBought();

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void OnPurchaseCompleted(std::string productId);
  void OnPurchaseFailed(std::string productId);
  void CheckOffer();
  void BlockForGood();
  bool MayShow() const;
  Routine CountInterstitial();

  int noadsOfferSession = 0, interCountToShowOffer = 0, currentInterCount = 0, currentOfferShowCount = 0;
  bool isReadyToShow = false;
};
