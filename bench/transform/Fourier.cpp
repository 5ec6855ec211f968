/*
 * Times batches of one-dimensional transforms, complex and real, and the making of a plan by
 * itself. For a given size the outer function of a bench readies its memory and plan, and the
 * function it returns does the repeated work on them.
 */
#include "transform/Fourier.h"

#include "bench.h"

using namespace bench;
using namespace own;

namespace {

/// As many values as the size has pixels, in sequences of n.
Bench sequences(int n, Domain domain)
{
    const bool real = domain == Domain::Real;
    const double bytes = real ? 4 : 8;
    return Bench(std::string(real ? "realForward, " : "transform, ") + std::to_string(n) + " values", {bytes, bytes},
                 [=](ImageSize size) {
                     const auto tables = randomBytes(std::size_t(planBytes(n, domain))),
                                work = randomBytes(std::size_t(workBytes(n, domain)));
                     const FourierPlan &plan = makePlan(tables.get(), n, domain, work.get());
                     // One call stands for n pixels: 640 x 480 and n = 1024 give 300 calls, and a
                     // remainder is dropped.
                     const auto count = int64_t{size.width} * size.height / n;
                     // Naming tables in the body makes [=] capture it, so that the memory given to
                     // makePlan stays held beside the reference to the plan.
                     return [=, &plan, x = Picture<float>({2 * n, 1}), y = Picture<float>({2 * n, 1})] {
                         (void)tables;
                         const auto buffer = static_cast<float *>(work.get());
                         for (int64_t i = 0; i < count; ++i)
                             if (real) realForward(plan, x.first, y.first, buffer);
                             else transform(plan, x.first, y.first, buffer, Direction::Forward);
                     };
                 });
}

const Bench complex[] = {sequences(64, Domain::Complex), sequences(1024, Domain::Complex),
                         sequences(4096, Domain::Complex)};
const Bench real[] = {sequences(1024, Domain::Real), sequences(1000, Domain::Real)};

const Bench making("makePlan, 1024 values", {0, 1}, [](ImageSize) {
    const auto tables = randomBytes(std::size_t(planBytes(1024, Domain::Complex)));
    return [=] { makePlan(tables.get(), 1024, Domain::Complex, nullptr); };
});

} // namespace
