#pragma once

#include <exception>
#include <functional>

/// Ends a calculation whose result nobody wants any more.
class Canceled : public std::exception {
public:
    const char *what() const noexcept override { return "the work was canceled"; }
};

/// How a long calculation tells how far it is, and learns that it may stop. Both functions may be missing; they are
/// called from the threads of the calculation.
struct Progress {
    std::function<void(double fraction)> report;
    std::function<bool()> isCanceled;

    /// Throws Canceled when nobody waits any more.
    void reach(double fraction) const
    {
        if (isCanceled && isCanceled())
            throw Canceled();
        if (report)
            report(fraction);
    }

    /// For one step of the work, which tells its own progress from 0 to 1.
    Progress part(double from, double to) const
    {
        if (!report)
            return *this;
        return {[from, to, whole = report](double fraction) { whole(from + fraction * (to - from)); }, isCanceled};
    }
};
