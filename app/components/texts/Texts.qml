pragma Singleton
import QtQuick
import Tessellane.Components

QtObject {
    // Reading the code ties every binding that shows a text to the language.
    function translate(key: string, parameters: var): string {
        return Language.code ? Language.translate(key, parameters ?? {}) : key
    }

    function patternName(name: string): string { return Language.code ? Language.patternName(name) : name }

    function keys(keys: string): string { return Language.code ? Language.keyText(keys) : keys }

    function formatThousands(number: real): string {
        return number.toLocaleString(Qt.locale("en_US"), "f", 0)
    }

    function formatBytes(bytes: real): string {
        const kilobyte = 1024
        if (bytes < kilobyte)
            return bytes + " B"
        return bytes < kilobyte * kilobyte ? Math.round(bytes / kilobyte) + " KB"
                                           : (bytes / kilobyte / kilobyte).toFixed(1) + " MB"
    }
}
