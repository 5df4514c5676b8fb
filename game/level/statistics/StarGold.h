#pragma once

// The gold that a win's stars bring. The win is saved seconds before its window pays that, so in between it is saved
// as owed: a run that ends there gets it at the next start.
namespace StarGold {
int For(int stars, int levelGold);
void Owe(int amount);
int TakeOwed();  // the caller pays it in the same frame
}  // namespace StarGold
