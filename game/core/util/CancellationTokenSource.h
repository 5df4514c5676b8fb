#pragma once
#include "game/core/util/CancellationToken.h"

// Hands out tokens, and can call off all the work that holds one. Being replaced calls off nothing.
class CancellationTokenSource {
 public:
  CancellationToken Token() const { return CancellationToken(cancelled); }
  void Cancel() { *cancelled = true; }

 private:
  std::shared_ptr<bool> cancelled = std::make_shared<bool>(false);
};
