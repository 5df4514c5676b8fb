#pragma once

// The music of a boss's fight. The endless mode keeps its own, so there these do nothing.
namespace BossMusic {

void Start();
void Stop();
void StopSoon();  // for a lost level

}  // namespace BossMusic
