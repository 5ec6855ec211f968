/*
 * Compares the Xor functions with std::bit_xor by way of CHECK_LOGIC.
 */
#include "arith/Logic.h"

using namespace test;

TEST(Xor, setsBitsThatDiffer) { CHECK_LOGIC(std::bit_xor<>{}, Xor) }
