#include "arith/Logic.h"

using namespace test;

TEST(And, keepsBitsThatBothHave) { CHECK_LOGIC(std::bit_and<>{}, And) }
