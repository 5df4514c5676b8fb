#pragma once
#include "game/economy/display/RewardData.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class SortingGroup;
namespace Logic::Global {
class UICardInPresentBox;
}
namespace UIWindowManager::Adapters {
class CanvasCache;
}

// Deals the cards of a chest, one after another, into a row that makes room for each.
class RewardCards : public Component {
 public:
  struct CardHolder {
    RewardData reward;
    Ref<Logic::Global::UICardInPresentBox> card;
    Ref<Transform> cardRect, cardPosition;  // the second is its marker in the row
    bool isPlaced = false;
    Vector3 cachedPosition{};
  };

  Ref<SceneObject> cardTemplate, cardPositionTemplate;
  Ref<Transform> positionsHolder, cardsHolder;
  Ref<UIWindowManager::Adapters::CanvasCache> cardsSorting;
  Ref<Transform> cardFlyPosition;
  FIELDS(RewardCards, Component, cardTemplate, cardPositionTemplate, positionsHolder, cardsHolder, cardsSorting,
         cardFlyPosition)

  const std::vector<CardHolder>& Cards() const { return cards; }

  void Initialize(const std::vector<RewardData>& rewardsData);
  void PlayAnimation(Ref<SortingGroup> startPosition, std::function<void()> onComplete);
  void SpeedUpAnimation(float speedScale) { animationSpeedScale = speedScale; }  // until the present card has settled
  void DoubleAmounts(const std::function<void()>& onCardDoubled);

 private:
  void AppendDeal(size_t index, Ref<Transform> start);
  void Slide(const CardHolder& arriving, float share);
  void Settle(CardHolder& arriving);

  std::vector<CardHolder> cards;
  Tween animation;
  float animationSpeedScale = 1;
};
