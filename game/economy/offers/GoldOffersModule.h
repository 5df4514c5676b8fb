#pragma once
#include "game/core/util/CoreModule.h"

// Least form: there are no offers yet.
class GoldOffersModule : public CoreModule {
  FIELDS(GoldOffersModule, CoreModule)

 public:
  static void CheckIfOfferWillBeShowed() {}
};
