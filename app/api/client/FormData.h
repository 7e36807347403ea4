#pragma once

#include "api/client/RequestBody.h"

/// A field of a form, or a file of it when it has a file name.
struct FormPart {
    QByteArray name;
    QByteArray data;
    QString fileName;
    /// Where the data lies, if that is a file which may be large.
    QString path{};
};

struct FormData {
    QByteArray contentType;
    QList<BodyPart> body;
};

FormData writeForm(const QList<FormPart> &parts);
