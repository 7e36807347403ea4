#pragma once

#include "standin/accounts/Administrators.h"
#include "standin/start/StartUpData.h"

namespace standin {

/// The settings of the service. What programs see of them lies in the StartUpData.
class Settings {
public:
    Settings(Administrators &administrators, Accounts &accounts, StartUpData &startUpData);

    struct Entry {
        QString key;
        /// Where it lies, and its name there.
        QJsonObject *place;
        QString name;
        QString description = {};
        QString time = "2024-03-01T08:00:00.000Z";
    };
    QList<Entry> entries;
    /// All that programs don't see.
    QJsonObject values;

private:
    void store(const QJsonObject &item);

    Accounts &m_accounts;
};

} // namespace standin
