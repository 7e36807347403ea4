#pragma once

#include "standin/accounts/Accounts.h"

namespace standin {

/// Ready patterns to take into one's own, by subjects. Each use costs.
class MotifAtlas {
public:
    MotifAtlas(PathServer &server, Accounts &accounts);

    /// As the server sends them. The "id" of a subject and the "rowId" of a pattern name them.
    QList<QJsonObject> subjects;
    /// By the id of their subject.
    QMap<qint64, QList<QJsonObject>> patterns;
    int price = 1;

private:
    void addSubject(int creature, int color);
    void answerLists(PathServer &server);
    QJsonObject search(const Request &request) const;

    Accounts &m_accounts;
};

} // namespace standin
