#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/Fields.h"

namespace SecretSequences {

// Taps on hidden spots, in the order that sets something off.
struct Sequence {
  std::vector<int> sequenceIds;
  RECORD(sequenceIds)

  Sequence() = default;
  explicit Sequence(std::vector<int> ids) : sequenceIds(std::move(ids)) {}

  Event<> Activated;
  Event<int> ActivationTryPerformed;
  int lastMatchIndex = -1;

  // One less than the longest end of the input that is a beginning of the sequence.
  int GetMatchIndex(const std::vector<int>& input);
  bool TryActivate(const std::vector<int>& input);
  void Reset();
};

}  // namespace SecretSequences
