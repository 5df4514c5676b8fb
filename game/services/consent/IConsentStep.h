#pragma once
#include <functional>

namespace TovPlug {
using Completion = std::function<void()>;
}

namespace TovPlug::ConsentFlow {
// One thing that the player may have to agree to.
class IConsentStep {
 public:
  virtual ~IConsentStep() = default;
  virtual bool IsRequired() const = 0;
  virtual void Init(Completion onComplete) = 0;
};
}  // namespace TovPlug::ConsentFlow
