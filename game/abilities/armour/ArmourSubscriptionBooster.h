#pragma once
#include "game/monetisation/subscriptions/ASubscriptionBooster.h"

class ClothesSetData;

// Lends a subscriber whole suits, and takes them back when the subscription ends.
class ArmourSubscriptionBooster : public ASubscriptionBooster {
 public:
  std::vector<Ref<ClothesSetData>> clothes;
  FIELDS(ArmourSubscriptionBooster, ASubscriptionBooster, clothes)

  bool InfluencedByPersistansStorage() const override { return true; }
  void Activate() override { ApplyWhenReady(true); }
  void Deactivate() override { ApplyWhenReady(false); }

 private:
  void ApplyWhenReady(bool subscribed);
  void Apply();

  bool isSubscribed = false;
};
