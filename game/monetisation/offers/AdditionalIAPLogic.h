#pragma once
#include "runtime/object/Component.h"

class IAPStoreManager;

namespace Logic::IAP {
// Least form: knows its store.
class AdditionalIAPLogic : public Component {
  FIELDS(AdditionalIAPLogic, Component)

 public:
  Ref<IAPStoreManager> mainIAPLogic;

  void InitializeReference(Ref<IAPStoreManager> iap) { mainIAPLogic = iap; }
};
}  // namespace Logic::IAP
