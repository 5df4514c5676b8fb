#pragma once
#include "game/devtools/sequences/Sequence.h"
#include "runtime/content/Asset.h"

namespace SecretSequences {

// The record by which spots and actions share one sequence.
class SequenceHolder : public Asset {
 public:
  Sequence sequence;
  FIELDS(SequenceHolder, Asset, sequence)
};

}  // namespace SecretSequences
