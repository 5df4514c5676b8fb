#pragma once
#include <memory>

// Tells work that goes on whether it is still wanted. One without a flag always is.
class CancellationToken {
 public:
  CancellationToken() = default;
  explicit CancellationToken(std::shared_ptr<const bool> cancelled) : cancelled(std::move(cancelled)) {}

  bool IsCancellationRequested() const { return cancelled && *cancelled; }

 private:
  std::shared_ptr<const bool> cancelled;
};
