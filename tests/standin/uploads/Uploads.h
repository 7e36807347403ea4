#pragma once

#include "standin/accounts/Accounts.h"

namespace standin {

/// Files that users send, which then can be had again.
class Uploads {
public:
    Uploads(PathServer &server, Accounts &accounts);

private:
    QList<QByteArray> m_files;
};

} // namespace standin
