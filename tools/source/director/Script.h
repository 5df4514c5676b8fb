#pragma once
#include <istream>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

// What ends a scene: a command that can't be understood, or something that does not hold.
struct Failure : std::runtime_error {
  using std::runtime_error::runtime_error;
};

struct Word {
  std::string text;
  bool quoted = false;
};

// One command with what follows it. Words are taken from left to right.
class Line {
 public:
  Line(int number, std::string text);

  bool IsEmpty() const { return words.empty(); }
  bool HasMore() const { return next < words.size(); }
  const Word& Next() const { return words.at(next); }
  bool NextIs(const std::string& word) const { return HasMore() && !words[next].quoted && words[next].text == word; }
  bool NextIsNumber() const;
  bool NextIsShare() const;  // such as 40%
  const Word& Take(const std::string& what);
  bool TakeIf(const std::string& word);
  float TakeNumber(const std::string& what);
  float TakeNumberOr(float otherwise) { return HasMore() ? TakeNumber("this") : otherwise; }
  int TakeWhole(const std::string& what) { return static_cast<int>(TakeNumber(what)); }
  bool TakeSwitch();  // on or off
  void End() const;   // fails when there is more

  const int number;
  const std::string text;

 private:
  std::vector<Word> words;
  size_t next = 0;
};

std::vector<Line> ReadScript(std::istream& stream);
// The number that a whole text is, or nothing.
std::optional<double> ToNumber(const std::string& text);
inline std::string InQuotes(const std::string& text) { return "\"" + text + "\""; }
