#pragma once

#include "api/artworks/PhotoImage.h"
#include "core/tasks/Progress.h"

#include <QCoro/QCoroTask>

class HttpClient;

/// Stores a picture on the server. The scene tells what it is for, such as "avatar". Fails with a Failure.
QCoro::Task<PhotoImage> uploadFile(HttpClient &client, QByteArray bytes, QString fileName, QByteArray scene,
                                   Progress progress = {});
