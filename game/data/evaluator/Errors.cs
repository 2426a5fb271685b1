/*
 * Gives failures in expression handling their own types. Expression.Evaluate wraps whatever is
 * thrown in a CalcwrightException, so its callers find these as the inner error, while
 * ReferencedVariables lets them through bare.
 */
namespace Hollowmere;

/// <summary>The one error that evaluating an <see cref="Expression"/> raises; the failure it replaces is its inner error.</summary>
public sealed class CalcwrightException(string message, Exception? inner = null) : Exception(message, inner);

public sealed class UnrecognisedTokenException(string token) : Exception($"Unrecognised token '{token}'")
{
    public string Token { get; } = token;
}

public sealed class MissingTokenException(string message, char missingToken) : Exception(message)
{
    public char MissingToken { get; } = missingToken;

    /// <summary>
    /// Thrown by EnclosedLength when a [, # or quote never closes.
    /// </summary>
    internal static MissingTokenException Closing(char token) => new($"Missing closing token '{token}'", token);
}

public sealed class ParameterCountMismatchException(string message) : Exception(message);

public sealed class MissingParticipantException(string message) : Exception(message);

public sealed class FunctionNameAlreadyRegisteredException(string name)
    : Exception($"A function has already been registered '{name}'")
{
    public string Name { get; } = name;
}
