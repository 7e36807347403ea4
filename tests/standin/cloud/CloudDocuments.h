#pragma once

#include "standin/accounts/Accounts.h"

namespace standin {

/// The content of the documents that a user keeps on the server. The files lie at addresses of their own.
class CloudDocuments {
public:
    CloudDocuments(PathServer &server, Accounts &accounts);

    struct Document {
        QByteArray file;
        int rev = 1;
        /// That of the file, unless another one is told.
        QString hash = {};
        /// Where the file lies; here without another one.
        QString address = {};
    };
    /// By their sync ids.
    QHash<QString, Document> documents;
};

} // namespace standin
