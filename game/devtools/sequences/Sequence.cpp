/*
 * Matches the end of the tapped ids against the beginning of a sequence, and raises events with
 * the result.
 */
#include "game/devtools/sequences/Sequence.h"

#include "runtime/Log.h"

namespace SecretSequences {

int Sequence::GetMatchIndex(const std::vector<int>& input) {
  // With ids 1 2 3 and input 5 1 2, length 3 fails and length 2 fits, so the index is 1.
  auto length = std::min(std::ssize(input), std::ssize(sequenceIds));
  while (length > 0 && !std::equal(input.end() - length, input.end(), sequenceIds.begin())) length--;
  return lastMatchIndex = static_cast<int>(length) - 1;
}

bool Sequence::TryActivate(const std::vector<int>& input) {
  int match = GetMatchIndex(input);
  Guarded("a hidden sequence", [&] { ActivationTryPerformed(match); });
  if (match + 1 != std::ssize(sequenceIds)) return false;
  Guarded("a hidden sequence", Activated);
  return true;
}

void Sequence::Reset() { lastMatchIndex = -1; }

}  // namespace SecretSequences
