#pragma once
#include "game/core/util/Singleton.h"
#include "game/devtools/sequences/Sequence.h"

namespace SecretSequences {

class SequenceHolder;

// Remembers the last taps on hidden spots, and offers them to every sequence.
class SecretSequenceManager : public Singleton<SecretSequenceManager> {
 public:
  std::vector<Ref<SequenceHolder>> sequences;
  FIELDS(SecretSequenceManager, Singleton, sequences)

  const std::vector<Sequence*>& AllSequences() const { return allSequences; }
  static void RegisterSequence(Sequence& sequence);
  static void RegisterSequenceStep(int sequenceStepId);
  static void UpdateCacheLength();

 protected:
  void Initialize() override;

 private:
  std::vector<Sequence*> allSequences;
  std::vector<int> sequenceInputCache;
  size_t sequenceInputCacheLength = 0;
};

}  // namespace SecretSequences
