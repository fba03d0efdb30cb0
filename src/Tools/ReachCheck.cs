using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;
using Desktop;

namespace Tools;

/// <summary>
/// Names each type of Game that cannot be reached from Desktop, by reading their compiled code. A type is reached when
/// a reached one names it in a signature or a method, even in one that nobody calls.
/// </summary>
static class ReachCheck
{
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.Instance | BindingFlags.Static;

    const short FirstOfTwoBytes = 0xFE;

    static readonly Dictionary<short, OpCode> opCodes =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    public static IEnumerable<string> Problems()
    {
        var game = typeof(Game).Assembly;
        HashSet<Type> reached = [];
        Stack<Type> waiting = new(typeof(GameRun).Assembly.GetTypes());
        while (waiting.TryPop(out var type))
            foreach (var named in NamedBy(type).SelectMany(Parts))
                if (named.Assembly == game && reached.Add(named))
                    waiting.Push(named);
        return
            from type in game.GetTypes()
            where !type.IsNested && !reached.Contains(type) && !HoldsConstants(type)
            where !type.IsDefined(typeof(CompilerGeneratedAttribute))
            orderby type.Name
            select $"{type.Name}: the game never reaches it, so it belongs into src/Spare";
    }

    /// <summary>The compiler copies constants to where they are used, so nothing tells who reads them.</summary>
    static bool HoldsConstants(Type type) =>
        type.IsAbstract && type.IsSealed && type.GetFields().Any(field => field.IsLiteral);

    static IEnumerable<Type?> NamedBy(Type type)
    {
        var members = type.GetMembers(Own);
        var methods = members.OfType<MethodBase>().ToArray();
        return
        [
            type.DeclaringType,
            type.BaseType,
            .. type.GetInterfaces(),
            .. members.OfType<FieldInfo>().Select(field => field.FieldType),
            .. members.OfType<MethodInfo>().Select(method => method.ReturnType),
            .. methods.SelectMany(method => method.GetParameters()).Select(parameter => parameter.ParameterType),
            .. methods.SelectMany(MembersIn).SelectMany(TypesOf),
        ];
    }

    static IEnumerable<Type?> TypesOf(MemberInfo member) =>
        member is MethodInfo method ? [method.DeclaringType, .. method.GetGenericArguments()] : [member as Type ?? member.DeclaringType];

    /// <summary>The type itself without its arguments, and those.</summary>
    static IEnumerable<Type> Parts(Type? type)
    {
        if (type == null || type.IsGenericParameter)
            return [];
        if (type.HasElementType)
            return Parts(type.GetElementType());
        return type.IsGenericType ? [type.GetGenericTypeDefinition(), .. type.GetGenericArguments().SelectMany(Parts)] : [type];
    }

    /// <summary>What the instructions of a method name: types, fields and methods.</summary>
    static IEnumerable<MemberInfo> MembersIn(MethodBase method)
    {
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        var ofType = method.DeclaringType!.GetGenericArguments();
        var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : [];
        for (int at = 0; at < code.Length;)
        {
            short number = code[at++];
            if (number == FirstOfTwoBytes)
                number = (short)(number << 8 | code[at++]);
            var operand = opCodes[number].OperandType;
            if (operand is OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineTok or OperandType.InlineType)
                yield return method.Module.ResolveMember(BitConverter.ToInt32(code, at), ofType, ofMethod)!;
            at += operand == OperandType.InlineSwitch ? 4 + 4 * BitConverter.ToInt32(code, at) : SizeOf(operand);
        }
    }

    static int SizeOf(OperandType operand) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        _ => 4,
    };
}
