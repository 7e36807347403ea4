#pragma once

#include <QByteArray>
#include <QCoro/QCoroTask>
#include <QString>

class HttpClient;

/// Stores a file on the server and returns its address. The scene tells what the file is for, such as "avatar". Fails
/// with a Failure.
QCoro::Task<QString> uploadFile(HttpClient &client, QByteArray bytes, QString fileName, QByteArray scene);
