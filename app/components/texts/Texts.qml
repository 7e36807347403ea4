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

    function formatThousands(number: real): string { return fixed(number, 0) }

    function fixed(number: real, decimals: int): string {
        return Language.code ? Language.numberText(number, decimals) : number
    }

    // Only the time of day if that is today, else with the date.
    function time(moment: var): string { return Language.code ? Language.timeText(moment) : "" }
    // The month and the day.
    function day(moment: var): string { return Language.code ? Language.dayText(moment) : "" }
    // With the year, too.
    function date(moment: var): string { return Language.code ? Language.dateText(moment) : "" }
    // Such as "3 h ago"; from so many days on the day, or another text for it. Without a time it is now.
    function age(moment: var, countedDays = 7, date = ""): string {
        return Language.code && Language.minute ? Language.ageText(moment ?? new Date(), countedDays, date) : ""
    }
    // Such as "45 s", "2 min 5 s" or "1 h 2 min"; or to the second, "62 min 5 s".
    function duration(time: real, isExact = false): string {
        const seconds = Math.floor(time) % 60
        const hours = isExact ? 0 : Math.floor(time / 3600)
        const minutes = Math.floor(time / 60) - 60 * hours
        return translate(hours > 0 ? "durationHours" : minutes < 1 ? "durationSeconds"
                         : seconds > 0 ? "durationMinutesSeconds" : "durationMinutes", {hours, minutes, seconds})
    }

    // Chinese counts in ten thousands.
    function shortCount(count: real): string {
        const isChinese = Language.code.startsWith("zh")
        return count < 1000 ? count : count >= 10000 && isChinese ? fixed(count / 10000, 1) + "w"
                                                                  : fixed(count / 1000, 1) + "k"
    }

    function formatBytes(bytes: real): string {
        const kilobytes = bytes / 1024
        return kilobytes < 1 ? bytes + " B"
            : kilobytes < 1024 ? Math.round(kilobytes) + " KB" : fixed(kilobytes / 1024, 1) + " MB"
    }
}
