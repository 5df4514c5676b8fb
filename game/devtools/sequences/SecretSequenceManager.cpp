/*
 * Keeps a sliding window of the latest step ids, as long as the longest registered sequence, and
 * offers it to the sequences on every new step. Sequences have to be registered before the steps
 * that should count for them.
 */
#include "game/devtools/sequences/SecretSequenceManager.h"

#include "game/devtools/sequences/SequenceHolder.h"

namespace SecretSequences {

void SecretSequenceManager::RegisterSequence(Sequence& sequence) {
  if (!std::ranges::count(Instance().allSequences, &sequence)) Instance().allSequences.push_back(&sequence);
  UpdateCacheLength();
}

void SecretSequenceManager::RegisterSequenceStep(int sequenceStepId) {
  std::vector<int>& taps = Instance().sequenceInputCache;
  taps.push_back(sequenceStepId);
  while (taps.size() > Instance().sequenceInputCacheLength) taps.erase(taps.begin());
  // Walks a copy, because a handler that runs on activation may register another sequence and so
  // reallocate the list.
  for (Sequence* sequence : std::vector(Instance().allSequences)) sequence->TryActivate(taps);
}

void SecretSequenceManager::UpdateCacheLength() {
  size_t& longest = Instance().sequenceInputCacheLength = 0;
  for (const Sequence* sequence : Instance().allSequences) longest = std::max(longest, sequence->sequenceIds.size());
}

void SecretSequenceManager::Initialize() {
  for (const auto& holder : sequences) RegisterSequence(holder->sequence);
}

}  // namespace SecretSequences
