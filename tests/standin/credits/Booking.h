#pragma once

#include <QDateTime>

namespace standin {

/// As the server names them.
enum class CreditKind { gift = 1, earned, paid, temporary, revenue };

/// Credits that an account got, or spent when the amount is negative.
struct Booking {
    qint64 amount;
    CreditKind kind = CreditKind::gift;
    /// What caused it, such as "checkin".
    QString scene = "register_bonus";
    QString reference = {};
    QDateTime time = QDateTime::currentDateTimeUtc();
    /// Gives back what was spent.
    bool isRefund = false;
};

} // namespace standin
