import Tessellane.Components

// One of the codes that the server knows. One that this program doesn't know is shown as it is, and stays.
FormChoice {
    // Each {value, label}.
    required property var codes

    options: codes.some(code => code.value === entry.value) || entry.value === undefined
        ? codes : codes.concat({value: entry.value, label: String(entry.value)})
}
