/*
 * Compares the Or functions with std::bit_or by way of CHECK_LOGIC.
 */
#include "arith/Logic.h"

using namespace test;

TEST(Or, setsBitsThatEitherHas) { CHECK_LOGIC(std::bit_or<>{}, Or) }
