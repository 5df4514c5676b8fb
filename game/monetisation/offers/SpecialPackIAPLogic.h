#pragma once
#include "game/monetisation/offers/AdditionalIAPLogic.h"

namespace Logic::IAP {
// Least form: it has no offers yet.
class SpecialPackIAPLogic : public AdditionalIAPLogic {
  FIELDS(SpecialPackIAPLogic, AdditionalIAPLogic)
};
}  // namespace Logic::IAP
