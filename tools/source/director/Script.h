#pragma once
#include <istream>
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
  bool NextIs(const std::string& word) const { return HasMore() && !words[next].quoted && words[next].text == word; }
  bool NextIsNumber() const;
  bool NextIsShare() const;  // such as 40%
  const Word& Take(const std::string& what);
  float TakeNumber(const std::string& what);
  void End() const;  // fails when there is more

  const int number;
  const std::string text;

 private:
  std::vector<Word> words;
  size_t next = 0;
};

std::vector<Line> ReadScript(std::istream& stream);
// The number that a whole text is, or nothing.
std::optional<double> ToNumber(const std::string& text);
