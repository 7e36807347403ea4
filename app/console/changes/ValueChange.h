#pragma once

#include <QJsonValue>
#include <QObject>

/// A value that an operator wants to change, in its three states. A ChangeQuestion shows it.
struct ValueChange {
    Q_GADGET
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(QJsonValue opened MEMBER opened)
    Q_PROPERTY(QJsonValue now MEMBER now)
    Q_PROPERTY(QJsonValue wanted MEMBER wanted)
    Q_PROPERTY(bool isContested READ isContested)

public:
    QString name;
    /// As he saw it when he began.
    QJsonValue opened;
    /// As the server has it now.
    QJsonValue now;
    QJsonValue wanted;

    /// Somebody else has changed it meanwhile.
    bool isContested() const { return opened != now; }

    bool operator==(const ValueChange &) const = default;
};
