#pragma once

namespace own {

/// Where a constant lies: one channel's comes by value, several channels' by pointer.
template <class T>
const T *addressOf(const T &value)
{
    return &value;
}
template <class T>
const T *addressOf(const T *const &values)
{
    return values;
}

} // namespace own
