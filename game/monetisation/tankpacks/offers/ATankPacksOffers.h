#pragma once
#include "game/monetisation/tankpacks/TankPackData.h"
#include "game/monetisation/tankpacks/offers/OfferPropositionKey.h"
#include "game/monetisation/tankpacks/rules/ConditionsBuilder.h"
#include "runtime/object/Component.h"

namespace Logic::IAP::TankPacks {

// A pack, and the indexes of the player's last opened tank level at which it suits him.
struct PackByLevels {
  Ref<TankPackData> Pack;
  RangedInt Levels;
  RECORD(Pack, Levels)
};

// One occasion for proposing a pack. When it comes, one of those that suit the player is drawn.
class ATankPacksOffers : public Component {
 public:
  std::vector<PackByLevels> packs;
  FIELDS(ATankPacksOffers, Component, packs)

  void Initialize();

 protected:
  using Conditions = std::shared_ptr<IOfferConditions>;
  using Key = std::shared_ptr<OfferPropositionKey>;

  virtual void CreateConditions(Conditions& conditions, Key& propositionKey) = 0;
  virtual void OnTriggered(std::optional<SceneType> scene, Ref<TankPackData> pack, Key propositionKey) = 0;

  static Key KeyForEachLevel(const std::string& key);
  static std::vector<int> IndexesOf(std::vector<int> levelNumbers);

 private:
  void Propose(std::optional<SceneType> scene);

  Conditions armedConditions;
  Key countedAs;
};

}  // namespace Logic::IAP::TankPacks
