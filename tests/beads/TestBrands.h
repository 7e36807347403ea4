/*
 * Builds a temporary folder with a manifest and the colour files it names, some of them
 * deliberately incomplete, for tests that load colour systems. The constructor writes all files,
 * tests may add or replace some with write(), and the folder goes away with the object.
 */
#pragma once

#include <QDir>
#include <QFile>
#include <QTemporaryDir>

/// A folder with colour systems like those that come with the program.
class TestBrands {
public:
    // Ends with a slash, so a file name can be appended directly, as write() does.
    QString folder() const { return m_folder.path() + '/'; }

    void write(const QString &name, const QByteArray &json) const
    {
        QFile file(folder() + name);
        file.open(QIODevice::WriteOnly);
        file.write(json);
    }

    TestBrands()
    {
        // The entry "lost" names a file that is never written below.
        write("manifest.json", R"([
            {"id": "mard", "name": "MARD", "file": "mard.json", "sets": [48, 221]},
            {"id": "many", "name": "Many", "file": "many.json", "sets": [24, 48]},
            {"id": "plain", "name": "Plain beads", "file": "plain.json", "sets": []},
            {"id": "broken", "name": "Broken", "file": "broken.json", "sets": [2]},
            {"id": "lost", "name": "Lost", "file": "lost.json", "sets": []}])");
        // Mixes the keys "color" and "hex", and set 48 lists a code that no colour has.
        write("mard.json", R"({"brand": "MARD", "sets": [48, 221],
            "colors": [{"code": "A1", "color": "#FF0000"}, {"code": "B1", "hex": "#00FF00"},
                       {"code": "C1", "color": "#0000FF"}],
            "setCodes": {"48": ["C1", "gone", "A1"], "221": ["A1", "B1", "C1"]}})");
        // Has sets but no setCodes to say what is in them.
        write("many.json", R"({"brand": "Many", "sets": [24, 48], "colors": [{"code": "M1", "color": "#111111"}]})");
        write("plain.json", R"({"sets": [], "colors": [{"code": "P1", "color": "#222222"}]})");
        // The key "two" is no number, unlike the 2 in its sets.
        write("broken.json", R"({"sets": [2], "colors": [], "setCodes": {"two": ["A1"]}})");
    }

private:
    QTemporaryDir m_folder;
};
