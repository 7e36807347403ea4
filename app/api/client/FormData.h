#pragma once

#include <QByteArray>
#include <QList>
#include <QString>

/// A field of a form, or a file of it when it has a file name.
struct FormPart {
    QByteArray name;
    QByteArray data;
    QString fileName;
};

struct FormData {
    QByteArray contentType;
    QByteArray body;
};

FormData writeForm(const QList<FormPart> &parts);
