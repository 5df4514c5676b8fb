#pragma once
#include "game/monetisation/offers/AdditionalIAPLogic.h"

namespace Logic::IAP::RookiePack {
// Least form: it has no offers yet.
class RookiePacksLogic : public AdditionalIAPLogic {
  FIELDS(RookiePacksLogic, AdditionalIAPLogic)

 protected:
  void ReadSaveData() override {}
};
}  // namespace Logic::IAP::RookiePack
