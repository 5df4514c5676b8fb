#pragma once
#include "runtime/object/Fields.h"

namespace DebugMode {

class HealthHandler;

// One kind of read-out of the health overlay.
class IDebugHandler {
 public:
  virtual ~IDebugHandler() = default;
  virtual void Initialize(Ref<HealthHandler> main) = 0;
  virtual void EnableDebug() = 0;
  virtual void DisableDebug() = 0;
  virtual void UpdateDebug() = 0;
};

}  // namespace DebugMode
